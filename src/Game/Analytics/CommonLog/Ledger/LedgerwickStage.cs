namespace Cellora.Analytics;

/// <summary>The level in which things happen, for the logs that name it.</summary>
[Guarded(GuardFamily.Utility)]
static class LedgerwickStage
{
    const string LEDGER_WICK_STAGE_NAME_KEY = "LEDGER_WICK_STAGE_NAME_KEY";

    static LedgerwickStage() => App.Resetting += () => Session = null;

    public static string StageName => Preferences.GetText(LEDGER_WICK_STAGE_NAME_KEY)!;

    /// <summary>Tells one attempt at the level from the next; none between them.</summary>
    public static string? Session { get; set; }

    public static string StageNameWithSession => string.IsNullOrEmpty(Session) ? StageName : $"{StageName}&{Session}";

    public static void SetStageName(string? stageName) => Saved.Set(LEDGER_WICK_STAGE_NAME_KEY, stageName ?? "");
}
