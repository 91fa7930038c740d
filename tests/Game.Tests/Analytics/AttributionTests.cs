/*
 * Checks what reaches the attribution service: its start and stop with the player's consent,
 * events, purchases, ad revenue, and the links that report promotions. The constructor agrees to
 * the terms, a test then changes settings or consents, and StartService brings up the platform
 * with them. Calls and events end in the recording Attribution service of the base class, while
 * web requests go to a scripted Web or to a local server. Settings and consents must be in place
 * before StartService, because the service takes them up as it starts.
 */
using Cellora.Analytics;
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class AttributionTests : AnalyticsTest
{
    /// <summary>
    /// Consent is the normal case here; a test about its absence takes it back itself.
    /// </summary>
    public AttributionTests() => AgreeToTerms();

    static ConfigurationTable Settings => PlatformContext.ConfigurationTable;

    [Theory]
    [InlineData(StoreType.AppleStore, "123")]
    [InlineData(StoreType.GoogleStore, "games.cellora")]
    internal void The_service_starts_with_the_platform_and_stops_for_good_when_a_consent_is_withdrawn(StoreType store,
        string appId)
    {
        (Settings.storeType, Settings.storekey, Settings.appsflyer_appid) = (store, "123", "dev-key");
        // The expected app id is the store key for AppleStore, but the game's own package name for
        // GoogleStore, although the same key is set in both rows.
        StartService();
        FirebaseInitializer.PublishToken(null, "push");
        Platform.IsTargetingAdsAgreed = false;
        // Agreeing again must not bring the service back in this run: the expected calls end with
        // "stop", with no second "start" behind it.
        Platform.IsTargetingAdsAgreed = true;
        Pass(0.2f);
        Assert.Equal([$"init dev-key {appId}", "consent data", "start", "token push", "stop"], Attribution.Calls);
        Assert.Equal("af-1", AnalyticsHelper.GetUserProperty("af_id"));
    }

    [Theory]
    [InlineData("GB")]
    [InlineData("US")]
    public void A_run_that_begins_without_consent_never_starts_it(string country)
    {
        (Fake.Country, Platform.IsTOSAgreed) = (country, false);
        // The consent is missing at this moment, and that decides for the whole run; agreeing on
        // the next line comes too late.
        StartService();
        Platform.IsTOSAgreed = true;
        AnalyticsHelper.LogEvent("win", ANALYTICS_TYPE.ALL);
        Pass(0.2f);
        Assert.Empty(Attribution.Calls);
        Assert.Empty(Attribution.Events);
    }

    [Fact]
    public void Without_its_template_the_service_gets_no_events()
    {
        // Sender and manager are set up by hand, without the platform, so the event has a way to
        // the service and must be held back because the manager is not initialized.
        AnalyticsHelper.AddSender(new AnalyticsAppsflyerSender());
        Start(new AppsFlyerManager());
        Pass(0.2f);
        AnalyticsHelper.LogEvent("win", ANALYTICS_TYPE.ALL);
        Assert.False(AppsFlyerManager.Instance!.IsInitialized);
        Assert.Empty(Attribution.Events);
    }

    [Fact]
    public void Early_events_leave_with_the_first_after_the_start_each_with_the_properties_of_its_time()
    {
        StartSetups();
        AnalyticsHelper.SetUserProperty("ltv", "1");
        // Logged before the service runs, so it has to wait. Its bare value 5 later appears as
        // v1=5.
        AnalyticsHelper.LogEvent("early", ANALYTICS_TYPE.APPSFLYER, 5);
        StartService();
        // The start alone does not send the waiting event; the next event takes it along, and the
        // older one leaves first.
        Assert.Empty(Attribution.Events);

        AnalyticsHelper.LogEvent("late", ANALYTICS_TYPE.APPSFLYER, new EventParameters().Add("ltv", "own"));
        Assert.Equal(["early", "late"], Attribution.Events.Select(sent => sent.Name));
        Assert.Matches("^v1=5 .*ltv=1$", Attribution.Events[0].Values);
        // The event's own ltv wins over the user property of the same name, and vid is known by
        // now. The early event still carries ltv=1.
        Assert.Matches("^ltv=own .*vid=vendor", Attribution.Events[1].Values);
    }

    /// <summary>
    /// Only whole days since the installation count: 7.9 days are day 7, not 8, and give both
    /// names. Day 4 has no event, and 0.9 days are not yet a day.
    /// </summary>
    [Theory]
    [InlineData(0.9, "")]
    [InlineData(4, "")]
    [InlineData(7.9, "af_d7: 1, d7: 1")]
    public void Some_days_after_the_installation_have_an_event(double days, string expected)
    {
        Profile.InstallTime = Clock.Now.AddDays(-days);
        var events = StartListening();
        StartService();
        // Other events of the start are left out by their names, so only the day events are
        // compared.
        Assert.Equal(expected, string.Join(", ",
            events.Lines.Where(line => line.StartsWith('d') || line.StartsWith("af_", StringComparison.Ordinal))));
    }

    [Fact]
    public void Where_the_player_came_from_is_kept_as_far_as_the_service_knows_it()
    {
        (Profile.AFKeywords, Profile.MediaSource) = ("kept", "old");
        StartService();
        // Covers four cases: a text is taken over, the number 12 becomes "12", a null empties the
        // old media source, and the keywords, which the answer doesn't mention, stay as they were.
        Attribution.Receiver!.OnConversionDataSuccess("""{"campaign":"spring","af_siteid":12,"media_source":null}""");
        Assert.Equal(("spring", "12", "", "kept"), (Profile.Campaign, Profile.AFSiteID, Profile.MediaSource, Profile.AFKeywords));
    }

    [Fact]
    public void A_purchase_is_sent_in_the_services_words_and_one_of_another_shape_not_at_all()
    {
        // Belongs to the second request below, which has a price but no product.
        ExpectError("PurchaseEventSchema not found");
        StartService();
        var product = new
        {
            definition = new { id = "coin120" },
            metadata = new { isoCurrencyCode = "EUR", localizedPrice = 0.99 }, transactionID = "t1"
        };
        // The sender reads the nested members by name, so an anonymous object of the right shape
        // will do.
        AnalyticsHelper.SendPurchaseEventRequest(new Dictionary<string, object?> { ["product"] = product });
        AnalyticsHelper.SendPurchaseEventRequest(new Dictionary<string, object?> { ["price"] = 1 });
        Assert.Equal(("af_purchase",
            "orderID=t1 item=coin120 af_content_id=coin120 af_currency=EUR af_revenue=0.99 af_quantity=1 af_validated=true"),
            Assert.Single(Attribution.Events));
    }

    /// <summary>
    /// The cap is a price for a thousand views: 2.5 / 1000 = 0.0025, which is below the guess of
    /// 0.004 and replaces it. A cap of 9 gives 0.009 and changes nothing. NaN, status 500 and no
    /// answer leave the guess alone, and so does precision 1, even with a cap of 2.5.
    /// </summary>
    [Theory]
    [InlineData(2, "2.5", 200, 0.0025)]
    [InlineData(2, "9", 200, 0.004)]
    [InlineData(2, "NaN", 200, 0.004)]
    [InlineData(2, "2.5", 500, 0.004)]
    [InlineData(2, null, 0, 0.004)]
    [InlineData(1, "2.5", 200, 0.004)]
    public void A_guessed_revenue_is_capped_when_the_service_names_a_cap(int precision, string? answer, int status,
        double expected)
    {
        Settings.ecpm_address = "https://cap.test";
        // In the row without an answer the host stays silent, so the revenue has to leave without
        // one within the 4 seconds waited for below.
        Web.KeepSilent("cap.test");
        if (answer != null)
            Web.Answer("cap.test", answer, status);
        StartService();
        // The ad_unit_name given here is not sent; the ad type in lower case takes its place. The
        // empty placement is left out altogether.
        AnalyticsHelper.SendAdEventRequest(new AdEventSchema
        {
            precisionType = precision, adType = "Banner", monetizationNetwork = "net", mediationNetwork = 4, eventRevenue = 0.004,
            revenueCurrency = "USD", ad_unit_name = "unsent", ad_unit_id = "unit", placement = "", ad_imp_id = "imp",
        });
        StepUntil(() => Attribution.Revenues.Count > 0, seconds: 4);
        Assert.Equal((new AdRevenue("net", 4, "USD", expected), "ad_imp_id=imp ad_unit_name=banner ad_unit_id=unit"),
            Attribution.Revenues[0]);
    }

    [Fact]
    public void The_question_for_the_cap_travels_encrypted()
    {
        var server = Listen(call => call.Answer("12.5"));
        (Settings.ecpm_address, Settings.storeType) = (server.Address, StoreType.GoogleStore);
        Assert.Equal((true, 12.5), Finish(AppsFlyerAdRevenueHelper.GetECPMCap("Banner")));
        var target = server.Calls[0].Target.Split("?data=");
        // The query is encrypted first and escaped for the link afterwards, so it is read in the
        // reverse order. The store becomes the platform name, and "Banner" goes out in lower case.
        Assert.Equal(("/api/v1/ecpm_cap", "platform=android&adtype=banner&geo=us"),
            (target[0], Encryptor.Decrypt(UrlEscape.Unescape(target[1]))));
    }

    /// <summary>
    /// An app id of digits alone gets "id" in front of it in the path; one with letters is used as
    /// it is.
    /// </summary>
    [Theory]
    [InlineData("1234567", "id1234567", "advertising_id")]
    [InlineData("games.hex2", "games.hex2", "idfa")]
    public void Promotions_are_reported_as_links(string appId, string path, string idName)
    {
        // The pid differs from the "mine" that Promotion passes in, so the sender puts in its own.
        // The cost model and currency are added too, and the space in "big one" becomes a plus.
        const string Query =
            "af_siteid=site&af_ad=big+one&af_cost_value=1&c=cross&pid=corvane&af_cost_model=CPI&af_cost_currency=USD";
        var server = Listen(call => call.Answer(""));
        (Settings.promotion_impression_address, Settings.promotion_click_address) =
            (server.Address + "/seen/", server.Address + "/tapped/");
        AppsFlyerCustomSender.SendCPImpressionEvent(Promotion(appId));
        // Lets the first report arrive before the second is sent, since the calls are compared in
        // order.
        Step();
        AppsFlyerCustomSender.SendCPClickEvent(Promotion(appId));
        Step();
        // The slash at the end of the address is not doubled. A view carries the device's id, a
        // click doesn't.
        Assert.Equal([$"/seen/{path}?&{idName}=vendor&{Query}", $"/tapped/{path}?&{Query}"],
            server.Calls.Select(call => call.Target));
    }

    [Fact]
    public void A_promotion_is_not_reported_without_all_parameters_or_without_consent()
    {
        // With both addresses set, a missing address can't be the reason that nothing is sent.
        Settings.promotion_impression_address = Settings.promotion_click_address = "https://promo.test";
        Assert.False(AppsFlyerCustomSender.SendCPClickEvent(new() { ["appid"] = "1" }));
        // The promotion below is complete, so only the withdrawn consent holds it back.
        Platform.IsTOSAgreed = false;
        AppsFlyerCustomSender.SendCPImpressionEvent(Promotion("1"));
        Assert.Empty(Web.Sent);
    }

    static Dictionary<string, string> Promotion(string appId) =>
        new()
        {
            ["appid"] = appId, ["af_siteid"] = "site", ["af_ad"] = "big one", ["af_cost_value"] = "1", ["c"] = "cross",
            ["pid"] = "mine"
        };

    /// <summary>
    /// Call it after settings and consents are set; the short wait gives the service time to start.
    /// </summary>
    void StartService()
    {
        StartPlatform();
        Pass(0.2f);
    }
}
