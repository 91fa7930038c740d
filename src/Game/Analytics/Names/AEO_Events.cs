/*
 * Ties each counter to its event through one shared text, so changing a text here changes both the
 * key and the event's name.
 */
namespace Cellora.Analytics;

/// <summary>The keys of the counters, which are also the names of their events.</summary>
static class AEO_Events
{
    /// <summary>
    /// Unlike its neighbours, this text doesn't resemble the constant's name, so search for both.
    /// </summary>
    public const string FIRSTDAY_PLAY_TIME = "AEO_SKAN";
    public const string PLAY_TIME = "AEO_PTIME";
    public const string SESSION = "AEO_SESS";
    public const string CLEAR_LEVEL = "AEO_LEVEL";
    public const string CONTINUE = "AEO_CONT";
    public const string INTERSTITIAL = "AEO_INADS";
    public const string VIDEO = "AEO_RVADS";
    public const string PURCHASE = "AEO_PURCHASE";
    public const string GAIN_COIN_PRICE = "AEO_GETC";
    public const string USE_COIN_PRICE = "AEO_USEC";
    public const string PREMIUMPASS_PURCHASE = "AEO_PREMIUMPASS_PURCHASE";
    public const string STARTER_BUNDLE_PURCHASE = "AEO_STARTER_BUNDLE_PURCHASE";
    public const string NEW_HARD_LEVEL_BUNDLE_PURCHASE = "AEO_NEW_HARD_LEVEL_BUNDLE_PURCHASE";
    /// <summary>
    /// The words are swapped against the text, since a C# name can't begin with a digit.
    /// </summary>
    public const string COINS_500_PURCHASE = "AEO_500_COINS_PURCHASE";
    public const string USE_ITEM = "AEO_USE_ITEM";
}
