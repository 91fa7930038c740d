namespace Cellora.Consent;

/// <summary>
/// What this run knows about the player's age. It is completed when the system could be asked, whatever it said.
/// </summary>
readonly record struct AgeCheckResult(
    bool IsMinor, Restrictions Restrictions, SignificantChangeStatus SignificantChange, bool IsCompleted)
{
    public static AgeCheckResult Adult() => new(false, Restrictions.None, SignificantChangeStatus.Ok, true);

    /// <summary>For when nobody could be asked: the player may be a child.</summary>
    public static AgeCheckResult Fallback() => new(true, Restrictions.TargetedAds, SignificantChangeStatus.Ok, false);

    /// <summary>Whether any of these is.</summary>
    public bool IsRestricted(Restrictions restrictions) => (Restrictions & restrictions) != 0;

    public override string ToString() =>
        $"AgeCheckResult(IsCompleted={IsCompleted}, IsMinor={IsMinor}, Restrictions={Restrictions}, "
        + $"SignificantChange={SignificantChange})";
}
