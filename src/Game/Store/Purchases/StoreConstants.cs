namespace Cellora.Store;

/// <summary>Words of the statistics and of the preferences.</summary>
static class StoreConstants
{
    public const string FAIL = "fail";
    public const string SUCCESS = "success";
    public const string YES = "yes";
    public const string NO = "no";
    public const string TRY = "try";
    public const string FIRST_RICH_DATETIME_KEY = "com.r7nplatform.store.firstRichDateTime";

    /// <summary>Coming back from the store's screens is no new visit to the game.</summary>
    public const string RecoverPoint = "ledgerwick";

    public static string IS_RICH_KEY => $"{NativeInterface.GetBundleIdentifier()}.isRich";
}
