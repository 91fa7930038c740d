/*
 * Checks the ways in which a player reaches support: the help service on newer Android phones of
 * the Google store, and a prepared mail everywhere else. Start pretends a system and a store,
 * installs ScriptedSupport and runs the setup of Help. After that a test reads either the calls
 * and facts that the service got or the mail address that the device was told to open. Further
 * tests cover the ad report, the return from the mail program and push messages.
 */
using Cellora.Account;
using Cellora.Ads;
using Cellora.Analytics;
using Cellora.Services;

namespace Cellora.Game.Tests;

public sealed class SupportTests : AnalyticsTest
{
    readonly ScriptedSupport service = new();

    /// <summary>
    /// The opened address is escaped, so the tests compare it in readable form and look at the raw
    /// one only where the escaping itself matters.
    /// </summary>
    static string Mail => Uri.UnescapeDataString(Device.OpenedAddress);

    [Theory]
    [InlineData("Android", "Android OS 7.0 / API-24", StoreType.GoogleStore, true)]
    [InlineData("Android", "Android OS 6.0.1 / API-23", StoreType.GoogleStore, false)]
    [InlineData("Android", "Android OS", StoreType.GoogleStore, false)]
    [InlineData("Android", "Android OS 9 / API-28", StoreType.AmazonStore, false)]
    [InlineData("Windows", "Windows 11", StoreType.WindowsStandAlone, false)]
    internal void Only_a_newer_phone_uses_the_service(string system, string name, StoreType store, bool usesService)
    {
        Start(system, name, store);
        Help.ShowHelp();
        Assert.Equal(usesService, service.Calls.Contains("faqs"));
        // The two ways exclude each other: where the service shows its pages no address is opened,
        // and where it does not, a mail must be. Android 7.0 passes, 6.0.1 does not, and a name
        // without a version counts as too old.
        Assert.Equal(usesService, Device.OpenedAddress == "");
    }

    [Fact]
    public void The_mail_names_the_latest_account_and_nothing_in_it_can_add_a_recipient()
    {
        Start("Linux", "Some Linux 6", StoreType.LinuxStandAlone);
        SupportFacts.Tell("taloran_user_id", "first");
        // The second value replaces the first under the same key. It holds characters with a
        // meaning in a mail address, where a bare "&cc=" would begin a field for another
        // recipient.
        SupportFacts.Tell("taloran_user_id", "a+b&cc=x@y.test");
        Help.ShowContact();
        Assert.Equal(
            $"mailto:help@cellora.test?subject=LinuxStandAlone | cellora-{NativeInterface.GetBundleVersion()} | " +
            $"Linux, Some Linux 6 | {Profile.VID} | a+b&cc=x@y.test&body=From my {Device.Model}\r\n", Mail);
        // The readable form above can't show whether these characters were escaped, so the raw
        // address is searched as well.
        Assert.DoesNotContain("+", Device.OpenedAddress, StringComparison.Ordinal);
        Assert.DoesNotContain("&cc", Device.OpenedAddress, StringComparison.Ordinal);
    }

    [Fact]
    public void Without_an_address_the_player_is_told_so()
    {
        NativeInterface.Use(new DesktopExt());
        StartSetups();
        Help.ShowHelp();
        // No support address is set in this test, so the player gets a message on the screen and
        // no mail program is opened.
        StepUntil(() => Sight.Shows("has no support address"));
        Assert.Equal("", Device.OpenedAddress);
    }

    [Fact]
    public void The_report_of_an_ad_tells_where_it_came_from()
    {
        Start("Linux", "Linux", StoreType.LinuxStandAlone);
        Email.SendAdReport(AdReportReason.Reward);
        Assert.Contains("subject=[AD Report-NO Reward] | LinuxStandAlone", Mail, StringComparison.Ordinal);
        // No ad has been viewed yet, so the report still has its lines and fills them with "none".
        Assert.EndsWith("adSourceInstance: none\nadLatency: none\n________", Mail, StringComparison.Ordinal);

        var ad = new AdMobResponseData();
        // An ad without response data still counts as viewed. The report then names its type and
        // writes "unknown" for the response, and the lines with "none" disappear.
        ad.Update(null);
        ad.SaveAsLastViewed("video");
        Email.SendAdReport(AdReportReason.Bug);
        Assert.Contains("editing it.\nadType: video\nresponse: unknown", Mail, StringComparison.Ordinal);
        Assert.DoesNotContain(": none", Mail, StringComparison.Ordinal);
    }

    [Fact]
    public void The_service_s_screens_get_every_fact()
    {
        Start("Android", "Android OS 12", StoreType.GoogleStore);
        Platform.TotalPurchaseCount = 3;
        Help.SetCustomMetaData("DeviceMemory", "1");
        // Setting the same key again replaces the value, so the service must get "2".
        Help.SetCustomMetaData("DeviceMemory", "2");
        AdManager.SetCustomKeyToHelpshift("ad", "video");
        // The facts reach the scripted service only when a screen is opened, so everything has to
        // be set before this call.
        Help.ShowHelp();
        Assert.Equal(
            ("2", "video", "3", Profile.VID),
            (service.Facts["DeviceMemory"], service.Facts["ad"], service.Facts["purchase_count"], service.Facts["vid"]));
    }

    [Fact]
    public void The_return_from_the_mail_program_is_no_new_visit()
    {
        PlatformContext.ConfigurationTable.support_email = "help@cellora.test";
        StartPlatform();
        Help.ShowHelpWithDeviceFacts();
        // The recover point is set before the player leaves for the mail program, so that coming
        // back can be told from a new visit.
        Assert.Equal("help", PlatformContext.Instance?.RecoverPoint);
    }

    [Fact]
    public void The_service_gets_the_last_early_token_and_only_its_own_messages()
    {
        (PlatformContext.ConfigurationTable.storeType, FirebaseHelper.ImplementationType) = (StoreType.AppleStore, "implemented");
        StartPlatform();
        StepUntil(() => FirebaseInitializer.FinishedCheckFirebase);
        (ApplicationUtil.PretendedSystem, ISupportSdk.Current) = ("iOS", service);
        var manager = new HelpShiftManager();
        FirebaseInitializer.PublishToken(null, "old");
        // Both tokens arrive before the manager is initialized. Only the later one is passed on,
        // and only after the installation, as the order of the calls below shows.
        FirebaseInitializer.PublishToken(null, "new");
        manager.Initialize();
        // The origin decides who a message is for: the one from "other" must leave no trace in the
        // calls.
        foreach (var origin in new[] { "other", "helpshift" })
            Mobile.Deliver(new PushMessage(Data: new Dictionary<string, string> { ["origin"] = origin }));
        Step();
        Assert.Equal(["install", "token new", "unread", "push helpshift"], service.Calls);

        // The count comes as a number in the event and is kept as text by the manager.
        new HSEventsListener().HandleHelpshiftEvent("receivedUnreadMessageCount", new() { ["count"] = 4, ["fromCache"] = false });
        Assert.Equal("4", manager.UnreadMessageCount);
    }

    void Start(string system, string name, StoreType store)
    {
        StartSetups();
        (ApplicationUtil.PretendedSystem, Device.SystemName, ISupportSdk.Current) = (system, name, service);
        var settings = PlatformContext.ConfigurationTable;
        (settings.storeType, settings.support_email) = (store, "help@cellora.test");
        // This comes last because the system, the service and the address must be in place when
        // the setup of Help runs.
        Help.BeforeSceneLoad();
    }

    sealed class ScriptedSupport : ISupportSdk
    {
        public List<string> Calls { get; } = [];

        public Dictionary<string, string> Facts { get; private set; } = [];

        public void Install(string appId, string domain, Dictionary<string, object> configuration) => Calls.Add("install");

        public void RegisterPushToken(string token) => Calls.Add($"token {token}");

        public void RequestUnreadMessageCount(bool fromServer) => Calls.Add("unread");

        public void ShowFaqs(Dictionary<string, object> configuration)
        {
            Calls.Add("faqs");
            // The casts make the types part of the test: a configuration without "customMetadata",
            // or with values other than strings, fails here.
            Facts = (Dictionary<string, string>)configuration["customMetadata"];
        }

        public void ShowConversation(Dictionary<string, object> configuration) => Calls.Add("conversation");

        public void HandlePushNotification(Dictionary<string, object> data) => Calls.Add($"push {data["origin"]}");
    }
}
