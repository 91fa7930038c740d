namespace Cellora;

/// <summary>Whether a step of the account's deletion worked, and if not, why.</summary>
readonly record struct ErrorReason(bool IsOk, string Reason)
{
    public static readonly ErrorReason Ok = new(true, "");
}
