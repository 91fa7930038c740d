/*
 * Keeps the names of the structured logs' events in one place; their capitals follow no single
 * pattern, as in Loadingtime and BootTime, so use the constants.
 */
namespace Cellora.Analytics;

/// <summary>The events of the structured logs.</summary>
static class CommonLogConstants
{
    public const string ChanceInfoEventName = "Chanceinfo";
    public const string ClearInfoEventName = "Clearinfo";
    public const string ClearInfoNarrownessEventName = "Clearinfo_Narrowness";
    public const string LedgerwickInfoEventName = "Ledgerwick";
    public const string PerformanceInfoEventName = "Performanceinfo";
    public const string LoadingTimeEventName = "Loadingtime";
    public const string BootTimeEventName = "BootTime";
}
