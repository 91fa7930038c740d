/*
 * Runs the age check against a scripted store and compares what the game then believes about the
 * player. A test sets the store's behaviour, starts the consent module in a country and calls
 * CheckAgeAsync; the answer comes back through a ProxyCallback or, for iOS, as a text message to a
 * scene object. Both routes end in the static Model and Controllers, which the assertions read.
 * The later tests cover significant changes, which a parent has to approve.
 */
using Cellora.Consent;
using Model = Cellora.Consent.PlatformSignal.Model;

namespace Cellora.Game.Tests;

public class AgeCheckTests : ConsentTest
{
    /// <summary>
    /// Expected texts have the form that Result builds: completed, minor, restrictions, significant
    /// change.
    /// </summary>
    const string Adult = "True False None Ok";
    /// <summary>
    /// Outcome when the connection fails or throws: the check counts as not completed and the
    /// player as a minor.
    /// </summary>
    const string Fallback = "False True TargetedAds Ok";
    const string Brazil = "TargetedAds, Chat, Purchases, DynamicMerchandising, AttPrompt";
    /// <summary>
    /// Two dollar signs make the doubled braces the placeholder, so the single ones stay part of
    /// the JSON.
    /// </summary>
    const string NoView = $$"""{"error":"{{AgeiOSListener.RetriableViewControllerError}}"}""";

    readonly ScriptedAges store = new();

    /// <summary>
    /// xUnit builds the class anew for each case, so the answers and recorded requests of one case
    /// do not reach the next.
    /// </summary>
    public AgeCheckTests() => IAgeSignals.Current = store;

    static string Result => Controllers.LastResult is { } result
        ? $"{result.IsCompleted} {result.IsMinor} {result.Restrictions} {result.SignificantChange}"
        : "none";

    /// <summary>
    /// The same SUPERVISED answer makes a minor in en-US but an adult in de-DE and where no country
    /// is known. An unknown age, an error or a throwing request also ends as an adult; only a
    /// failed connection gives Fallback.
    /// </summary>
    [Theory]
    [InlineData("en-US", "verified", Adult)]
    [InlineData("en-US", "unknown", Adult)]
    [InlineData("en-US", "error", Adult)]
    [InlineData("en-US", "request throws", Adult)]
    [InlineData("en-US", "no plugin", Fallback)]
    [InlineData("en-US", "plugin throws", Fallback)]
    [InlineData("en-US", "SUPERVISED", "True True ConsentPopup, AttPrompt Ok")]
    [InlineData("en-US", "2", "True True ConsentPopup, AttPrompt Ok")]
    [InlineData("pt-BR", "SUPERVISED_APPROVAL_DENIED", $"True True {Brazil} Denied")]
    [InlineData("pt-BR", "CONSENT_NOT_GRANTED", $"True True {Brazil} NotGranted")]
    [InlineData("de-DE", "SUPERVISED", Adult)]
    [InlineData("", "SUPERVISED", Adult)]
    public void The_answer_of_the_store_and_the_law_of_the_country_decide(string culture, string answer, string expected)
    {
        // The exception sits inside the delegate, so it is thrown when the check connects and not
        // while the test is being set up.
        store.Connects = () => answer == "plugin throws" ? throw new InvalidOperationException() : answer != "no plugin";
        // The last arm also serves "no plugin" and "plugin throws". If their supervised answer
        // were used, the result would begin with True True and not match Fallback.
        store.Answer = answer switch
        {
            "verified" => callback => callback.onVerified(),
            "unknown" => callback => callback.onUnknown("5"),
            "error" => callback => callback.onError(null),
            "request throws" => _ => throw new InvalidOperationException(),
            _ => callback => callback.onSupervised(13, 15, answer, "id", "2026-01-01"),
        };
        StartConsent(culture);

        // The scripted answers arrive within the call, so the task has to be finished without a
        // frame passing.
        Assert.True(Controllers.CheckAgeAsync().IsCompletedSuccessfully);
        Assert.Equal(expected, Result);
    }

    [Fact]
    public void A_silent_store_holds_the_start_five_seconds_and_its_late_answer_changes_nothing()
    {
        // Answer stays null here, so the store records the request and never calls back.
        StartConsent();
        var check = Controllers.CheckAgeAsync();
        Pass(4.9f);
        // While the answer is open the player already counts as a minor, yet chat is not
        // restricted.
        Assert.Equal((false, true, false), (check.IsCompleted, Controllers.IsMinor, Controllers.IsRestricted(Restrictions.Chat)));
        Pass(0.2f);
        Assert.True(check.IsCompleted);

        // A new ProxyCallback will do, because the answer lands in the static Model. Model then
        // says supervised, but the result still reads Adult after another check.
        new ProxyCallback().onSupervised(13, 15, "SUPERVISED", "id", "");
        Finish(Controllers.CheckAgeAsync());
        Assert.Equal((true, Adult), (Model.IsSupervised, Result));
    }

    [Fact]
    public void An_answer_from_another_thread_reaches_every_listener_once_on_the_main_thread_though_one_throws()
    {
        // This store type leads to the Amazon request, which only records its arguments, so the
        // test has to send the answer itself.
        PlatformContext.ConfigurationTable.storeType = StoreType.AmazonStore;
        StartConsent("pt-BR");
        var heard = new List<(bool IsMinor, bool IsOnMainThread)>();
        // Subscribed first on purpose: a plain event call stops at the first exception, and the
        // second listener would then hear nothing.
        Controllers.OnAgeChecked += _ => throw new InvalidOperationException();
        Controllers.OnAgeChecked += result => heard.Add((result.IsMinor, Frames.OnMainThread));
        Task[] checks = [Controllers.CheckAgeAsync(), Controllers.CheckAgeAsync()];

        OnOtherThread(() => Attempt.Run(() => new ProxyCallback().onSupervised(13, 15, "SUPERVISED", "id", "")));
        Finish(Task.WhenAll(checks));
        // A third check after the answer must neither ask the store again nor announce the result
        // again.
        Finish(Controllers.CheckAgeAsync());

        Assert.Equal([(true, true)], heard);
        Assert.Equal(["/getUserAgeData amzn_appstore"], store.Requests);
    }

    /// <summary>
    /// An open range from 18 is an adult, while 18 to 20 is supervised, and so is a bound that is
    /// no number. In de-DE the same 18 to 20 only yields NotEligible. Each row completes the check,
    /// even broken or empty text.
    /// </summary>
    [Theory]
    [InlineData("en-US", """{"lowerBound":"18"}""", false, null)]
    [InlineData("en-US", """{"lowerBound":"18","upperBound":"20"}""", true, null)]
    [InlineData("en-US", """{"lowerBound":"many"}""", true, null)]
    [InlineData("de-DE", """{"lowerBound":"18","upperBound":"20"}""", false, AgeSignalUnknownReason.NotEligible)]
    [InlineData("en-US", """{"invalid":"DeclinedSharing"}""", false, AgeSignalUnknownReason.DeclinedSharing)]
    [InlineData("en-US", """{"invalid":"else"}""", false, AgeSignalUnknownReason.Unknown)]
    [InlineData("en-US", """{"error":"else"}""", false, null)]
    [InlineData("en-US", "{broken", false, AgeSignalUnknownReason.Other)]
    [InlineData("en-US", "", false, AgeSignalUnknownReason.Other)]
    internal void Each_message_of_iOS_decides(string culture, string message, bool isSupervised, AgeSignalUnknownReason? reason)
    {
        AllowErrors("Received empty message");
        // No check is started; the message alone has to fill Model.
        LiveIn(culture);
        SendFromIos("ResponseAgeRange", message);
        Assert.Equal((true, isSupervised, reason), (Model.IsAgeCheckCompleted, Model.IsSupervised, Model.UnknownReason));
    }

    [Fact]
    public void Without_a_view_iOS_is_asked_three_more_times()
    {
        store.Answer = _ => SendFromIos("ResponseAgeRange", NoView);
        StartConsent();
        Finish(Controllers.CheckAgeAsync());
        // Four requests are the first one and three repeats. The error then stays in Model while
        // the player passes as an adult.
        Assert.Equal((4, Adult, AgeiOSListener.RetriableViewControllerError), (store.Requests.Count, Result, Model.ErrorMessage));
        // Three waits add up to a little over three seconds, about one second for each repeat.
        Assert.InRange(Clock.Time, 3, 3.2);
    }

    [Fact]
    public void On_iOS_a_change_waits_for_the_parent_and_only_a_second_refusal_is_announced()
    {
        ApplicationUtil.PretendedSystem = "iOS";
        StartConsent();
        var required = new List<bool>();
        Controllers.OnSignificantChangeConsentChanged += required.Add;

        Controllers.ReportChange("chat", "");
        Assert.Equal(SignificantChangeStatus.Pending, Controllers.SignificantChange);
        SendFromIos("ResponseSignificantChange", """{"status":"no"}""");
        // Loading again must not lose the refusal, and the first refusal opens no alert.
        SignificantChangeConsent.Load();
        Assert.Equal((SignificantChangeStatus.Denied, false), (Controllers.SignificantChange, Alerts.IsOpen));

        Controllers.ReportChange("chat", "");
        SendFromIos("ResponseSignificantChange", """{"status":"no"}""");
        Assert.True(Alerts.IsOpen);

        SendFromIos("ResponseSignificantChange", """{"status":"approval"}""");
        Controllers.ReportChange("chat", "");
        // Three reports and three answers raise the event just twice, first with true and then
        // with false.
        Assert.Equal([true, false], required);
    }

    [Fact]
    public void On_Android_a_pending_approval_is_announced_once()
    {
        ApplicationUtil.PretendedSystem = "Android";
        store.Answer = callback => callback.onSupervised(13, 15, "SUPERVISED_APPROVAL_PENDING", "id", "");
        // Recording starts before the check, or the OnSupervised line would be missed.
        var events = RecordedEvents.Listen();
        StartConsent();
        Finish(Controllers.CheckAgeAsync());

        Controllers.ReportChange("chat", "");
        Controllers.ReportChange("chat", "");
        Click("OK");

        // One click on OK leaves no alert open, so the second report has not added another.
        Assert.False(Alerts.IsOpen);
        Assert.Equal(["AgeSignals: OnSupervised|BothTarget|US", "AgeSignals: SignificantChangeGated|Pending"], events.Lines);
    }

    static void SendFromIos(string method, string message)
    {
        // The listener has to exist before it is looked up by name. Tests call this repeatedly, so
        // creating it again must be harmless.
        AgeiOSListener.CreateInstance();
        Scenes.Persistent.Child("AgeiOSListener")!.Send(method, message);
    }

    sealed class ScriptedAges : IAgeSignals
    {
        public Func<bool> Connects { get; set; } = () => true;
        /// <summary>
        /// Null stands for a store that stays silent.
        /// </summary>
        public Action<ProxyCallback>? Answer { get; set; }
        public List<string> Requests { get; } = [];

        public bool Connect(StoreType store) => Connects();

        public void CheckAgeSignals(ProxyCallback callback)
        {
            // Recorded before answering, so a request whose answer throws is still counted.
            Requests.Add("plain");
            Answer?.Invoke(callback);
        }

        public void CheckAgeSignalsAmazon(ProxyCallback callback, string path, string authority) =>
            Requests.Add($"{path} {authority}");
    }
}
