/*
 * Passes plain events, purchases and shown ads on to IAttribution.Current. Plain events go through
 * a queue held by the instance, which SendLog empties only while the manager reports itself
 * initialized. Purchases and ads skip that queue and that check: their parameters are read into a
 * schema object, and the needed fields are mapped to the service's own keys. An ad may first wait
 * for a revenue cap from AppsFlyerAdRevenueHelper, so it is handled in the background. For
 * purchases and ads, incomplete data and exceptions end in Assertion.Check and do not reach the
 * caller.
 */
namespace Cellora.Analytics;

/// <summary>
/// Takes events to the attribution service, each with all user properties. Those that come before the service has started go out
/// with the first one after that.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IAnalyticsSender))]
sealed class AnalyticsAppsflyerSender : IAnalyticsSender, IUserPropertyHolder, IPurchaseEventSender, IAdEventSender
{
    /// <summary>
    /// Each entry already has the user properties that were added when its event came in, not those
    /// of the moment of sending.
    /// </summary>
    readonly Queue<(string Name, Dictionary<string, string> Data)> beforeSendLog = [];

    public ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.APPSFLYER;

    public void SendLog(string eventName, EventParameters eventParameters, ANALYTICS_TYPE analyticsType = ANALYTICS_TYPE.NONE)
    {
        eventParameters.AddUserProperties(IUserPropertyHolder.UserProperty);
        // A new event joins the queue even when the service is running, so that older ones leave
        // first: with A and B waiting, a call with C sends A, B, C. While Instance is null or not
        // initialized, the pattern fails and nothing is taken out.
        beforeSendLog.Enqueue((eventName, eventParameters.ToStringDictionary()));
        while (AppsFlyerManager.Instance is { IsInitialized: true } && beforeSendLog.TryDequeue(out var next))
            SendLogInternal(next.Name, next.Data);
    }

    public void SendPurchaseEventRequest(EventParameters purchaseEventParam)
    {
        try
        {
            var product = purchaseEventParam.DeserializeFromDict<PurchaseEventSchema>()?.product;
            // One pattern covers a failed read, a missing product and a product without definition
            // or metadata. Past it, all three are known not to be null.
            if (product is not { definition: { } definition, metadata: { } metadata })
            {
                Assertion.Check(false, "PurchaseEventSchema not found");
                return;
            }
            // The dictionary takes no null values, so missing texts become empty ones. The
            // product's id goes out under two keys, and the quantity is fixed at one.
            IAttribution.Current.SendEvent(AFInAppEvents.PURCHASE, new Dictionary<string, string>
            {
                ["orderID"] = product.transactionID ?? "",
                ["item"] = definition.id ?? "",
                [AFInAppEvents.CONTENT_ID] = definition.id ?? "",
                [AFInAppEvents.CURRENCY] = metadata.isoCurrencyCode ?? "",
                [AFInAppEvents.REVENUE] = metadata.localizedPrice ?? "",
                [AFInAppEvents.QUANTITY] = "1",
                [AFInAppEvents.VALIDATED] = "true",
            });
            R7NLogger.Log($"AnalyticsAppsflyerSender.SendLog::eventName: Purchase Event, data: {purchaseEventParam.ToJson()}");
        }
        catch (Exception exception)
        {
            Assertion.Check(false, $"AnalyticsAppsflyerSender.SendPurchaseEventRequest :: Error - {exception.Message}");
        }
    }

    public void SendAdEventRequest(EventParameters adEventParam) => SendAdEventAsync(adEventParam).Forget();

    static void SendLogInternal(string eventName, Dictionary<string, string> data)
    {
        IAttribution.Current.SendEvent(eventName, data);
        // The check spares writing the data as JSON when no log is kept.
        if (R7NLogger.IsLogWritten)
            R7NLogger.Log($"AnalyticsAppsflyerSender.SendLogInternal::eventName:{eventName}, data:{Json.Write(data)}");
    }

    static async Task SendAdEventAsync(EventParameters adEventParam)
    {
        try
        {
            // An ad without adType is dropped, because the type is needed to ask for the cap.
            if (adEventParam.DeserializeFromDict<AdEventSchema>() is not { adType: { } adType } ad)
            {
                Assertion.Check(false, "AdEventSchema not found");
                return;
            }
            var isCapped = ad.precisionType == AdEventSchema.CappedPrecision;
            // The cap is for a thousand ads and the revenue for one, hence the division: a cap of
            // 20 allows 0.02, so 0.05 becomes 0.02 while 0.01 stays. Other precisions cause no
            // request, and if no cap can be had the revenue goes out unchanged.
            if (isCapped && await AppsFlyerAdRevenueHelper.GetECPMCap(adType) is (true, var cap))
                ad.eventRevenue = Math.Min(ad.eventRevenue, cap / 1000);
            var revenue = new AdRevenue(ad.monetizationNetwork, ad.mediationNetwork, ad.revenueCurrency, ad.eventRevenue);
            IAttribution.Current.LogAdRevenue(revenue, DetailsOf(ad));
            R7NLogger.Log($"AnalyticsAppsflyerSender.SendLog::eventName: Impression Event, data: {adEventParam.ToJson()}");
        }
        catch (Exception exception)
        {
            Assertion.Check(false, $"AnalyticsAppsflyerSender.SendAdEventRequest :: Error - {exception.Message}");
        }
    }

    /// <summary>
    /// Details that are null or empty are left out, which is why the values can be taken as not
    /// null at the end.
    /// </summary>
    static Dictionary<string, string> DetailsOf(AdEventSchema ad) => new Dictionary<string, string?>
    {
        ["ad_unit_precision"] = ad.ad_unit_precision,
        ["ad_imp_id"] = ad.ad_imp_id,
        ["ad_unit_name"] = ad.adType?.ToLowerInvariant(),
        ["ad_unit_id"] = ad.ad_unit_id,
        ["creative_id"] = ad.creative_id,
        ["placement"] = ad.placement,
        ["network_placement"] = ad.network_placement,
        ["ad_status"] = ad.ad_status,
        ["ad_unit_network_name"] = ad.ad_unit_network_name,
        ["mediation"] = ad.mediation,
        ["ad_unit_format"] = ad.ad_unit_format,
        ["imp_level_revenue"] = ad.imp_level_revenue,
        ["af_revenue"] = ad.af_revenue,
        ["af_currency"] = ad.af_currency,
    }.Where(detail => !string.IsNullOrEmpty(detail.Value)).ToDictionary(detail => detail.Key, detail => detail.Value!);
}
