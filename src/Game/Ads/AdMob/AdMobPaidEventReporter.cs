/*
 * Turns one paid event of an ad into reports for attribution and analytics. Report converts the
 * amount, collects the details once and hands them to each service, then raises the player's
 * running totals. The attribution report runs on by itself in SendAdRevenueEvent, which may have
 * to wait for a cap.
 */
using System.Globalization;
using Cellora.Analytics;

namespace Cellora.Ads;

/// <summary>Tells analytics and attribution what an ad has earned, and adds it to the player's totals.</summary>
static class AdMobPaidEventReporter
{
    const string Unknown = AdMobResponseData.Unknown;

    /// <summary>The attribution service's number for our mediation network.</summary>
    const int MediationNetwork = 1;

    /// <returns>The revenue in whole units of its currency.</returns>
    public static float Report(string tag, AdManager.AdType adType, AdValue? adValue, AdResponseInfo? responseInfo)
    {
        if (responseInfo == null)
            R7NLogger.LogWarning($"{tag}] OnAdPaid : resInfo is null");
        Assertion.Check(adValue != null, $"{tag}] OnAdPaid : adValue is null");
        // Without a value the event still goes out, with 0 micros and the currency "unknown".
        var (micros, precision, currency) =
            (adValue?.Micros ?? 0, adValue?.Precision ?? default, adValue?.CurrencyCode ?? Unknown);
        var network = responseInfo?.MediationAdapterClassName ?? Unknown;
        // 12,500 micros become 0.0125.
        var revenue = micros / 1_000_000f;
        R7NLogger.Log(
            $"{tag}] OnAdPaid received with ad value (in micros): {micros}, precision: {precision}, currency: {currency} " +
            $"from ad network adapter {network}");

        var details = new Dictionary<string, string>
        {
            ["ad_status"] = "ilrd",
            ["ad_unit_network_name"] = network,
            ["ad_unit_precision"] = precision.ToString(),
            ["mediation"] = "admob",
            ["ad_unit_format"] = adType.ToString(),
            ["ad_imp_id"] = responseInfo?.ResponseId ?? Unknown,
            ["af_revenue"] = "0",
            ["imp_level_revenue"] = Text(revenue),
            ["af_currency"] = currency,
        };
        // Not awaited, so the cap lookup holds nothing up. The cap changes what this call reports;
        // the details, the totals and the returned revenue keep the full figure.
        SendAdRevenueEvent(precision, adType, new(network, MediationNetwork, currency, revenue), details).Forget();
        if (ApplicationUtil.IsRuntimeAmazonStore)
            AnalyticsHelper.LogEvent("impression", ANALYTICS_TYPE.APPSFLYER, details);
        // Sends the values without their keys, in the order of the entries above, so moving or
        // adding an entry shifts the event's columns.
        AnalyticsHelper.LogEvent("ILRD_ADMOB", ANALYTICS_TYPE.SKERRY, [.. details.Values]);
        // The assignment inside the call stores the new total and sends that same sum.
        AnalyticsHelper.SetUserProperty("iaa_revenue", Text(Platform.IAARevenue += revenue));
        AnalyticsHelper.SetUserProperty("ltv", Text(Platform.LTV += revenue));
        return revenue;
    }

    /// <summary>A figure that the publisher has only estimated is capped. The cap is one for a thousand ads.</summary>
    [Guarded(GuardFamily.Service)]
    static async Task SendAdRevenueEvent(
        AdValue.PrecisionType precision, AdManager.AdType adType, AdRevenue earned, Dictionary<string, string> details)
    {
        // A cap of 20 allows 0.02 for one ad: 0.05 is cut to 0.02, while 0.0125 stays. Without a
        // cap the figure is left alone.
        if (precision == AdValue.PrecisionType.PublisherProvided
            && await AppsFlyerAdRevenueHelper.GetECPMCap(adType.ToString()) is (true, var cap))
            earned = earned with { Revenue = Math.Min(earned.Revenue, cap / 1000) };
        IAttribution.Current.LogAdRevenue(earned, details);
    }

    /// <summary>
    /// Keeps the decimal point on devices whose language writes a comma.
    /// </summary>
    static string Text(float amount) => amount.ToString(CultureInfo.InvariantCulture);
}
