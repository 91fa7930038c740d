/*
 * Reports impressions and clicks of promoted games as GET requests. Both public calls first run
 * Complete, which fills in the fixed values and checks the keys; only then may PathOf read the app
 * id for the path, while PairsOf leaves the rest for the query. SendEventLog then runs in the
 * background, so an answer of true means that the parameters were complete, not that anything was
 * sent.
 */
using Cellora.Net;

namespace Cellora.Analytics;

/// <summary>
/// Tells the attribution service that the player has seen or tapped another game of ours, so that its installation is put down
/// to this one. The calls complete the given map, and answer false when it lacks a parameter.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class AppsFlyerCustomSender
{
    const string AppId = "appid";
    const float TimeoutSeconds = 15;

    /// <summary>
    /// The order decides which missing key is named in the log, as only the first is looked for.
    /// </summary>
    static readonly string[] keys =
        [AppId, "af_siteid", "af_ad", "pid", "af_cost_model", "af_cost_currency", "af_cost_value", "c"];

    public static bool ValidateParameters(Dictionary<string, string> param)
    {
        // Only the presence of a key counts: an empty value passes.
        var missing = keys.FirstOrDefault(key => !param.ContainsKey(key));
        if (missing != null)
            R7NLogger.Log($"AppsFlyerCustomSender.ValidateParameters::paramters are invalid!!! ({missing})");
        return missing == null;
    }

    public static bool SendCPImpressionEvent(Dictionary<string, string> ps)
    {
        if (!Complete(ps))
        {
            R7NLogger.Log("AppsFlyerCustomSender.SendCPImpressionEvent::paramters are invalid!!!");
            return false;
        }
        // Unlike a click, an impression also carries Profile.VID, placed ahead of the map's own
        // pairs.
        KeyValuePair<string, string>[] pairs =
            [new(IsNumber(ps[AppId]) ? "advertising_id" : "idfa", Profile.VID), .. PairsOf(ps)];
        R7NLogger.Log($"AppsFlyerCustomSender.SendCPImpressionEvent::send to appsflyer. {PathOf(ps)}{Describe(pairs, " : ")}");
        SendEventLog(PlatformContext.ConfigurationTable.promotion_impression_address, PathOf(ps), pairs).Forget();
        return true;
    }

    public static bool SendCPClickEvent(Dictionary<string, string> ps)
    {
        if (!Complete(ps))
        {
            R7NLogger.Log("AppsFlyerCustomSender.SendCPClickEvent::parameters are invalid!!!");
            return false;
        }
        R7NLogger.Log($"AppsFlyerCustomSender.SendCPClickEvent::send to appsflyer. {PathOf(ps)}{Describe(PairsOf(ps), ":")}");
        SendEventLog(PlatformContext.ConfigurationTable.promotion_click_address, PathOf(ps), PairsOf(ps)).Forget();
        return true;
    }

    /// <summary>
    /// Writes into the caller's map and replaces any values it had for these three keys. The check
    /// after it can therefore fail only for the other five.
    /// </summary>
    static bool Complete(Dictionary<string, string> ps)
    {
        (ps["pid"], ps["af_cost_model"], ps["af_cost_currency"]) = ("corvane", "CPI", "USD");
        return ValidateParameters(ps);
    }

    /// <summary>One store gives its games numbers, the others names, which may have digits in them.</summary>
    static bool IsNumber(string appId) => appId != "" && appId.All(char.IsAsciiDigit);

    /// <summary>
    /// "123" becomes "id123", while a name is escaped, so that "a b" becomes "a%20b". The key must
    /// be present, or the lookup throws.
    /// </summary>
    static string PathOf(Dictionary<string, string> ps) =>
        IsNumber(ps[AppId]) ? "id" + ps[AppId] : Uri.EscapeDataString(ps[AppId]);

    static KeyValuePair<string, string>[] PairsOf(Dictionary<string, string> ps) => [.. ps.Where(pair => pair.Key != AppId)];

    static string Describe(KeyValuePair<string, string>[] pairs, string separator) =>
        string.Concat(pairs.Select(pair => $" {pair.Key}{separator}{pair.Value}"));

    static async Task SendEventLog(string addressSetting, string path, KeyValuePair<string, string>[] pairs)
    {
        var url = Addresses.Of(addressSetting, $"/{path}?&{UrlEscape.Form(pairs)}");
        // Without an address or a connection the event is dropped; it is neither kept nor tried
        // again.
        if (url == "" || !Device.IsOnline)
            return;
        // The complete address is checked before the request is made, as its query can carry the
        // player's id.
        if (!Addresses.MayNamePlayer(url))
        {
            R7NLogger.Log("AppsFlyerCustomSender.SendEventLog:: GDPR not agreed");
            return;
        }
        using var request = await new NetRequest("GET", url) { Timeout = TimeoutSeconds }.Send();
        R7NLogger.Log($"AppsFlyerCustomSender.SendLog result : {request.Error}");
    }
}
