using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class MobileStartTests : AnalyticsTest
{
    const string SendDateKey = "firebase_devicetoken_senddate";

    [Theory]
    [InlineData(StoreType.GoogleStore, true, true)]
    [InlineData(StoreType.AmazonStore, true, true)]
    [InlineData(StoreType.AppleStore, false, true)]
    [InlineData(StoreType.GoogleStore, false, false)]
    [InlineData(StoreType.GoogleStore, null, false)]
    [InlineData(StoreType.LinuxStandAlone, true, false)]
    internal void Early_calls_run_in_order_or_are_dropped_when_the_check_ends(StoreType store, bool? check, bool isUsable)
    {
        Mobile.Check = check is { } answer ? Task.FromResult(answer) : Task.FromException<bool>(new IOException());
        FirebaseInitializer.InvokeWithInitSafety(() => throw new IOException("first call"));
        FirebaseInitializer.InvokeWithInitSafety(() => Mobile.Calls.Add("my call"));
        FirebaseInitializer.SetUserPropertyWithInitSafety("my", "value");
        var consent = FirebaseInitializer.SetConsent(false);
        AllowErrors("first call");

        Start(store);
        Finish(consent);

        Assert.Equal(isUsable, FirebaseInitializer.CheckAndFixedFirebase);
        Assert.Equal(isUsable ? ["property my=value", "my call"] : [],
            Mobile.Calls.Where(call => call.Contains("my", StringComparison.Ordinal)));
        Assert.Contains(Mobile.Calls, call => call.StartsWith("consent [AdStorage, False]", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("implemented", FirebaseType.Implemented)]
    [InlineData("1", FirebaseType.Mock)]
    [InlineData("Mock, Implemented", FirebaseType.Mock)]
    internal void Only_a_name_says_that_the_build_has_online_extras(string name, FirebaseType type)
    {
        AllowErrors("could not be parsed as a FirebaseType");
        FirebaseHelper.ImplementationType = name;
        FirebaseInitializer.BeforeSceneLoad();
        Assert.Equal(type, FirebaseInitializer.Type);
    }

    [Fact]
    public void A_desktop_ends_the_check_quietly_and_still_counts_as_a_build_with_online_extras()
    {
        IMobileAnalytics.Current = new NoMobileAnalytics();
        StartPlatform();
        StepUntil(() => FirebaseInitializer.FinishedCheckFirebase);
        Assert.Equal((false, FirebaseType.Implemented), (FirebaseInitializer.CheckAndFixedFirebase, FirebaseInitializer.Type));
        Assert.DoesNotContain(Warnings, warning => warning.Contains("Firebase", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(UmpStatusType.Agreed, true)]
    [InlineData(UmpStatusType.Obtained, null)]
    [InlineData(UmpStatusType.NotRequired, null)]
    [InlineData(UmpStatusType.ReadyToShow, false)]
    [InlineData(UmpStatusType.Rejected, false)]
    internal void Only_a_yes_in_the_form_about_ads_grants_consent(UmpStatusType status, bool? isGranted)
    {
        Start(StoreType.AppleStore);
        Mobile.Calls.Clear();
        UmpHelper.SetUmpConsent(new ConsentTest.Form(status));
        Finish(UmpHelper.ShowConsent());
        Assert.Equal(isGranted, Mobile.Calls.SingleOrDefault()?.EndsWith("[AnalyticsStorage, True]", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData("DE")]
    [InlineData("US")]
    public void Only_the_terms_switch_the_collection(string country)
    {
        Fake.Country = country;
        Start(StoreType.GoogleStore);
        Platform.IsTargetingAdsAgreed = true;
        Assert.Equal(["collect False"], Mobile.Calls.Where(call => call.StartsWith("collect", StringComparison.Ordinal)));
        Platform.IsTOSAgreed = true;
        Assert.Contains("collect True", Mobile.Calls);
    }

    [Theory]
    [InlineData(null, 1)]
    [InlineData("2025-12-31 00:00:00", 1)]
    [InlineData("broken", 1)]
    [InlineData("2026-01-01 00:00:00", 0)]
    public void The_token_is_reported_once_a_day(string? lastReport, int reports)
    {
        if (lastReport != null)
            Preferences.Set(SendDateKey, lastReport);
        Mobile.Token = Task.FromResult<string?>(new string('a', 64) + "bc");
        var events = Start(StoreType.GoogleStore);

        Assert.Equal(Enumerable.Repeat<string[]>([new('a', 64), "bc"], reports), events.Of("devicetoken"));
        Assert.Equal("2026-01-01 00:00:00", Preferences.GetText(SendDateKey));
    }

    [Fact]
    public void Tokens_and_messages_arrive_once_on_the_main_thread_and_no_token_is_logged()
    {
        PlatformContext.ConfigurationTable.fastlog_address = "https://log.test";
        AgreeToTerms();
        Start(StoreType.AppleStore, isListening: false);
        ServerTime.Instance.State = ServerTimeState.Valid;
        Platform.ShowPushPermission();
        List<string> heard = [];
        FirebaseInitializer.OnTokenReceived += (_, token) => heard.Add($"{token} {Frames.OnMainThread}");
        ControlCenter.OnMessageArrived += message => heard.Add($"{message.title} {Frames.OnMainThread}");
        R7NLogger.SetCurrentLogLevel(LogLevel.Log);

        OnOtherThread(() =>
        {
            Mobile.Deliver("Sesame");
            Mobile.Deliver(new PushMessage("News", "More levels"));
            return 0;
        });
        Pass(3);

        Assert.Equal(["Sesame True", "News True"], heard);
        Assert.Single(Web.SentTo("Sesame"));
        Assert.Contains(Console, line => line.Text.Contains("OnFIRTokenReceived", StringComparison.Ordinal));
        Assert.DoesNotContain(Console, line => line.Text.Contains("Sesame", StringComparison.Ordinal));
    }

    [Theory]
    [InlineData(32, 0)]
    [InlineData(33, 1)]
    public void The_permission_to_notify_is_asked_for_once_where_the_system_wants_it(int level, int questions)
    {
        Fake.APILevel = level;
        Start(StoreType.GoogleStore);
        Platform.ShowPushPermission();
        Assert.Equal(questions, Fake.AskedPermissions.Count);
        Assert.Single(Mobile.Calls, "register token");
    }

    [Theory]
    [InlineData(StoreType.GoogleStore, true, true)]
    [InlineData(StoreType.GoogleStore, false, false)]
    [InlineData(StoreType.LinuxStandAlone, true, false)]
    internal void Crash_reports_wait_for_the_service_and_need_the_terms(StoreType store, bool isAgreed, bool areSent)
    {
        var crashes = new HeardCrashes();
        (Mobile.Crashes, PlatformContext.ConfigurationTable.storeType) = (crashes, store);
        if (isAgreed)
            AgreeToTerms();
        StartSetups();
        AdManager.SetFirebaseCustomKey("my key", "early");
        Assert.Empty(crashes.Lines);

        Start(store, isListening: false);
        CrashlyticsInitializer.ReportCrashlyticsNonFatal(new IOException("my failure"));
        Assert.Equal(areSent ? ["my key=early", "my failure"] : [],
            crashes.Lines.Where(line => line.StartsWith("my ", StringComparison.Ordinal)));
    }

    RecordedEvents Start(StoreType store, bool isListening = true)
    {
        (PlatformContext.ConfigurationTable.storeType, FirebaseHelper.ImplementationType) = (store, "implemented");
        var events = isListening ? StartListening() : new(ANALYTICS_TYPE.NONE);
        StartPlatform();
        StepUntil(() => FirebaseInitializer.FinishedCheckFirebase);
        return events;
    }

    /// <summary>It fails after each report, which must not bring about another.</summary>
    sealed class HeardCrashes : ICrashReporter
    {
        public List<string> Lines { get; } = [];

        public void SetUserId(string id) => Lines.Add(id);

        public void SetCustomKey(string key, string value) => Lines.Add($"{key}={value}");

        public void Log(string message) => Lines.Add(message);

        public void ReportException(Exception exception)
        {
            Lines.Add(exception.Message);
            throw new InvalidOperationException("The service is broken.");
        }
    }
}
