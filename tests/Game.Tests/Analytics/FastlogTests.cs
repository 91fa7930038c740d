/*
 * Follows logged events through the waiting queue to the requests at the fastlog address. A record
 * leaves only while the device is online, the server time is valid and the terms are agreed to,
 * and StartSending brings about that state except for the terms where consent has to be asked for.
 * The tests then log, let time go by with Pass and read the requests in the order in which they
 * were sent. The queue gives up its oldest records when full and does not send those that are over
 * three days old.
 */
using System.Web;
using Cellora.Analytics;
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class FastlogTests : AnalyticsTest
{
    const string Address = "https://log.test";

    /// <summary>
    /// The first unnamed value of each request, or null for an event that has none.
    /// </summary>
    IEnumerable<string?> SentValues =>
        Web.SentTo(Address).Select(request => HttpUtility.ParseQueryString(request.Address!.Query)["v1"]);

    [Fact]
    public void Without_addresses_nothing_leaves_and_nothing_is_complained_of()
    {
        (IMobileAnalytics.Current, IAttribution.Current) = (new NoMobileAnalytics(), new NoAttribution());
        StartPlatform();
        ServerTime.Instance.State = ServerTimeState.Valid;
        // The senders register even though there is no address for them to use, and logging still
        // succeeds.
        Assert.Equal(3, AnalyticsHelper.SenderCount);
        Assert.True(AnalyticsHelper.LogEvent("level_start", ANALYTICS_TYPE.ALL, 1));
        Assert.True(AppsFlyerAdRevenueHelper.GetECPMCap("Banner").IsCompletedSuccessfully);
        Pass(3);
        App.End();
        Assert.Empty(Web.Sent);
    }

    [Fact]
    public void A_record_arrives_with_all_fields_in_order_and_its_date_by_the_servers_clock()
    {
        var server = Listen(call => call.Answer(""));
        ApplicationUtil.PretendedSystem = "Android";
        AgreeToTerms();
        PlatformContext.ConfigurationTable.time_address = "https://time.test";
        // The server is an hour ahead of the local clock, so a logdate at 13:00 beside an install
        // time at 12:00 proves which clock was used.
        Web.Answer("time.test",
            _ => ScriptedWeb.Reply(SafeConvertUtil.DateTimeToString(Clock.UtcNow.AddHours(1), "yyyyMMddHHmmss")));
        StartPlatform();
        StepUntil(() => ServerTime.Instance.State == ServerTimeState.Valid);
        PlatformContext.ConfigurationTable.fastlog_address = server.Address;
        Profile.SetPrefix("b");
        (Platform.LTV, Platform.TotalPurchaseCount, Profile.Campaign) = (1.5f, 2, "big & small");
        // Unescaped, this value would add a second v member to the query.
        AnalyticsHelper.SetUserProperty("TaloranId", "7&v=0");
        // The steps above have moved the clock on by some seconds, so these are read just before
        // the event is logged.
        var date = SafeConvertUtil.DateTimeToString(ServerTime.Instance.GetServerTime(), "ss");

        // The event brings a platform of its own, but the record's own field wins: the request
        // says ANDROID.
        AnalyticsHelper.LogEvent("win", ANALYTICS_TYPE.ALL, new EventParameters().Add("platform", "mine").SetValues([7, "ä b"]));
        StepUntil(() => server.Calls.Count > 0);
        var call = Assert.Single(server.Calls);
        var id = Guid.ParseExact(HttpUtility.ParseQueryString(call.Target)["log_guid"]!, "D");
        Assert.Equal(("GET",
            $"/?event=win&logdate=2026-01-01%2013%3A00%3A{date}%20GMT&a=cellora&b=games.cellora&vid=vendor&v=1.2.3&dv=1.2.3b" +
            $"&o={Uri.EscapeDataString(Device.SystemName)}&d={Uri.EscapeDataString(Device.Model)}" +
            "&it=2026-01-01+12%3a00%3a00+GMT&iv=1.2.3b&taloran_id=7%26v%3D0&tpc=2&tpa=0&ltv=1.5" +
            "&iaa_revenue=0&iaa_reward_revenue=0&iaa_reward_imp=0&af_id=af-1&c=big%20%26%20small" +
            $"&af_siteid=&media_source=&af_keywords=&agreed_ad_targeting=False&agreed_tos=True&log_guid={id}&platform=ANDROID" +
            "&v1=7&v2=%C3%A4%20b"), (call.Method, call.Target));
    }

    /// <summary>
    /// The 25 records leave as 10, 10 and 5 in the first three seconds. With 150 waiting, 30 are
    /// gone after 1.2 seconds, where the usual pace would allow 10.
    /// </summary>
    [Theory]
    [InlineData(25, 1.1f, 10)]
    [InlineData(25, 3.3f, 25)]
    [InlineData(150, 1.2f, 30)]
    public void The_oldest_ten_leave_each_second_and_faster_while_they_pile_up(int logged, float seconds, int sent)
    {
        StartSending();
        LogNumbers(logged);
        Pass(seconds);
        Assert.Equal(Numbers(0, sent), SentValues);
    }

    [Fact]
    public void Records_wait_for_network_clock_and_consent()
    {
        Fake.Country = "FR";
        StartSending();
        // Logged without consent, this is dropped and not queued, so "never" is missing at the
        // end.
        AnalyticsHelper.LogEvent("before_consent", "never");
        Platform.IsTOSAgreed = true;
        Action<bool>[] needs =
        [
            isThere => Device.IsOnline = isThere,
            isThere => ServerTime.Instance.State = isThere ? ServerTimeState.Valid : ServerTimeState.Updating,
            isThere => Platform.IsTOSAgreed = isThere,
        ];
        // Each need is taken away right after the one before is restored, with no time between, so
        // nothing can slip out. Both values expected at the end come from agreeing to the terms,
        // once before the loop and once within it.
        foreach (var need in needs)
        {
            need(false);
            Pass(1.5f);
            Assert.Empty(SentValues);
            need(true);
        }
        Pass(1.5f);
        Assert.Equal(["True", "True"], SentValues);
    }

    [Fact]
    public void A_long_time_offline_costs_the_oldest_records()
    {
        StartSending();
        Device.IsOnline = false;
        // With "back" the queue gets five records more than it holds, so 0 to 4 are lost and the
        // first batch runs from 5 to 14.
        LogNumbers(MemoryList<LogSchema>.Capacity + 4);
        Device.IsOnline = true;
        AnalyticsHelper.LogEvent("back");
        Pass(0.5f);
        Assert.Equal(Numbers(5, 10), SentValues);
    }

    [Fact]
    public void Records_older_than_three_days_are_not_sent_and_a_silent_service_gets_no_second_try()
    {
        StartSending();
        Web.KeepSilent(Address);
        Device.IsOnline = false;
        AnalyticsHelper.LogEvent("mine", "old");
        // One second beyond the limit, so "old" is discarded when the network returns.
        Time.Advance(3 * 24 * 3600 + 1);
        Device.IsOnline = true;
        AnalyticsHelper.LogEvent("mine", "new");
        // Long enough for the unanswered request to be given up, and for a second try to show
        // itself if there were one.
        Pass(6);
        var request = Assert.Single(Web.SentTo("event=mine"));
        Assert.EndsWith("v1=new", request.Url);
        Assert.True(request.Aborted.IsCancellationRequested);
    }

    [Fact]
    public void The_end_of_a_session_leaves_at_once_and_again_under_the_same_id()
    {
        StartSending();
        App.SetPaused(true);
        var first = Assert.Single(Web.SentTo(Address));
        App.SetPaused(false);
        Pass(1.5f);
        // The record also leaves by the normal queue after the pause. Its address, log_guid
        // included, has to be the same, so that the receiver can tell it is one event.
        Assert.Equal([first.Url, first.Url], Web.SentTo("event=session").Select(request => request.Url));
    }

    static IEnumerable<string> Numbers(int first, int count) =>
        Enumerable.Range(first, count).Select(number => AnalyticsUtils.TextOf(number));

    static void LogNumbers(int count)
    {
        for (var i = 0; i < count; i++)
            AnalyticsHelper.LogEvent("number", i);
    }

    /// <summary>
    /// Where consent is needed the terms stay open for the test to decide. The half second before
    /// the address is set keeps the events of the start out of the requests that are counted later.
    /// </summary>
    void StartSending()
    {
        if (!Platform.IsNeedTargetingAdsAgree())
            AgreeToTerms();
        StartPlatform();
        Pass(0.5f);
        PlatformContext.ConfigurationTable.fastlog_address = Address;
        Web.Answer(Address, "");
        ServerTime.Instance.State = ServerTimeState.Valid;
    }
}
