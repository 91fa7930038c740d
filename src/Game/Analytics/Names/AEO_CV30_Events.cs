/*
 * Gives each key the text of a counter's key in AEO_Events plus "_CV30", as in AEO_PTIME_CV30
 * beside AEO_PTIME, so the two sets can't collide.
 */
namespace Cellora.Analytics;

/// <summary>The keys of the one-shot events of the first day.</summary>
static class AEO_CV30_Events
{
    public const string PLAY_TIME = "AEO_PTIME_CV30";
    public const string SESSION = "AEO_SESS_CV30";
    public const string CLEAR_LEVEL = "AEO_LEVEL_CV30";
    public const string CONTINUE = "AEO_CONT_CV30";
    public const string INTERSTITIAL = "AEO_INADS_CV30";
    public const string VIDEO = "AEO_RVADS_CV30";
    public const string PURCHASE = "AEO_PURCHASE_CV30";
    public const string GAIN_COIN_PRICE = "AEO_GETC_CV30";
    public const string USE_COIN_PRICE = "AEO_USEC_CV30";
}
