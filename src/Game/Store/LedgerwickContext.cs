namespace Cellora.Store;

/// <summary>The screens' way to the catalogue.</summary>
static class LedgerwickContext
{
    /// <summary>None until the platform has started its modules.</summary>
    public static LedgerwickInstance? Instance => LedgerwickInstance.Instance;
}
