/*
 * Fetches the highest believable revenue per thousand ads with a single GET request. A missing
 * address, a failed request and an unusable answer all give (false, 0), so the flag tells a
 * failure from a real cap of zero.
 */
using System.Globalization;
using Cellora.Net;

namespace Cellora.Analytics;

/// <summary>Keeps an ad network's guess of a revenue within what is believable.</summary>
[Guarded(GuardFamily.Platform)]
static class AppsFlyerAdRevenueHelper
{
    /// <summary>
    /// An ad event is held back while its cap is being fetched, so this also limits that delay.
    /// </summary>
    const float TimeoutSeconds = 3;

    static string PlatformWord => PlatformContext.StoreType switch
    {
        StoreType.AppleStore => "ios",
        StoreType.GoogleStore => "android",
        StoreType.AmazonStore => "amazon",
        _ => "none",
    };

    /// <summary>Asks our service what a thousand ads of this format can bring in at most, in the player's country.</summary>
    public static async Task<(bool Ok, double Ecpm)> GetECPMCap(string adType)
    {
        var address = Addresses.Of(PlatformContext.ConfigurationTable.ecpm_address, "/api/v1/ecpm_cap");
        if (address == "")
            return (false, 0);

        var query = $"platform={PlatformWord}&adtype={adType}&geo={NativeInterface.GetCurrentLocaleID()}".ToLowerInvariant();
        R7NLogger.Log($"GetECPMCap params {query}");
        // Escaping comes after encryption, so that the encrypted text can stand as one value in
        // the address.
        var url = $"{address}?data={UrlEscape.Escape(Encryptor.Encrypt(query))}";
        using var request = await new NetRequest("GET", url) { Timeout = TimeoutSeconds }.Send();
        if (request.Result != NetResult.Success)
        {
            R7NLogger.LogWarning($"Failed to retrieve ECPMCap {request.Error}");
            return (false, 0);
        }
        var body = request.Answer!.Text;
        var isNumber = double.TryParse(body, NumberStyles.Float, CultureInfo.InvariantCulture, out var cap);
        // The parser also accepts "NaN", infinities and negative numbers. Any of these is refused
        // here, since Math.Min in the sender would turn NaN or a negative cap into the reported
        // revenue.
        if (isNumber && double.IsFinite(cap) && cap >= 0)
            return (true, cap);
        R7NLogger.LogWarning($"Failed to parse ECPMCap response: {body}");
        return (false, 0);
    }
}
