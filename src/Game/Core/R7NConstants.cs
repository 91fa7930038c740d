namespace Cellora;

/// <summary>The figures of the operation guard.</summary>
static class R7NConstants
{
    /// <summary>Status of an operation that ran to its end.</summary>
    public const int Success = 999999999;

    /// <summary>Status of an operation that gave up or failed.</summary>
    public const int Fail = -999999999;

    /// <summary>Seconds after which a guarded call counts as slow.</summary>
    public const float ExecThreshold = 10;
}
