/*
 * Checks what consent, age and regional choices do to ad requests and to the privacy switches of
 * the ad networks. The constructor puts a scripted consent library and a recording set of switches
 * into static slots before any setup runs. Tests then change the consent or publish an age at a
 * chosen moment of the start and look at what the scripted network received. The start goes in
 * stages: consent, then age, then the library, then requests, and consent is looked at again
 * between them.
 */
using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Game.Tests;

public sealed class AdPrivacyTests : AdTest
{
    static readonly AgeCheckResult child =
        new(true, Restrictions.TargetedAds | Restrictions.UmpPopup, SignificantChangeStatus.Ok, true);

    readonly ScriptedConsent consent = new();
    readonly Switches switches = new();

    public AdPrivacyTests() => (IConsentSdk.Current, INetworkPrivacySwitches.Current) = (consent, switches);

    /// <summary>
    /// In the purposes text the first digit decides: "011" is a rejection though two others are
    /// granted, and "100" is an agreement. An empty text with unknown status also counts as
    /// rejected. The first call reports Obtained as it stands, and only asking again reads the
    /// purposes.
    /// </summary>
    [Theory]
    [InlineData(ConsentStatus.NotRequired, "", "", UmpStatusType.NotRequired, UmpStatusType.NotRequired)]
    [InlineData(ConsentStatus.Obtained, "", "011", UmpStatusType.Obtained, UmpStatusType.Rejected)]
    [InlineData(ConsentStatus.Required, "", "100", UmpStatusType.Agreed, UmpStatusType.Agreed)]
    [InlineData(ConsentStatus.Unknown, "", "", UmpStatusType.Rejected, UmpStatusType.Rejected)]
    [InlineData(ConsentStatus.Required, "update", "1", UmpStatusType.UpdateError, UmpStatusType.UpdateError)]
    [InlineData(ConsentStatus.Required, "update!", "1", UmpStatusType.UpdateError, UmpStatusType.ShowError)]
    [InlineData(ConsentStatus.Required, "load", "1", UmpStatusType.LoadError, UmpStatusType.ShowError)]
    [InlineData(ConsentStatus.Required, "show", "1", UmpStatusType.ShowError, UmpStatusType.ShowError)]
    [InlineData(ConsentStatus.Required, "show!", "1", UmpStatusType.ShowError, UmpStatusType.ShowError)]
    internal void Asking_for_consent_always_ends(
        ConsentStatus status, string fails, string purposes, UmpStatusType first, UmpStatusType again)
    {
        // Errors are allowed and not expected, since rows in which nothing fails need not log one.
        AllowErrors("broken library");
        (consent.ConsentStatus, consent.Fails, consent.Answers) =
            (status, fails, $$"""{ "IABTCF_PurposeConsents": "{{purposes}}" }""");
        StartForAdult();
        var told = new List<UmpStatusType>();
        UmpHelper.OnChangeConsent += result => told.Add(result.Status);

        Assert.Equal(first, Finish(UmpHelper.ShowConsent()).Status);
        Assert.Equal(again, Finish(UmpHelper.ShowConsentAgain()).Status);
        // Listeners hear each outcome exactly once and in order, failures included.
        Assert.Equal([first, again], told);
    }

    [Fact]
    public void Nothing_is_requested_without_consent_and_the_next_load_tries_again()
    {
        consent.CanRequestAds = false;
        RunAds();
        Assert.False(Network.IsStarted || Network.Requests.Count > 0);

        // Granting consent starts nothing by itself here; the next call for a load does.
        consent.CanRequestAds = true;
        Ads.RunInterstitialAds();
        StepUntil(() => IsDue);
    }

    [Fact]
    public void Consent_that_is_taken_back_while_the_age_is_asked_for_keeps_the_library_off()
    {
        // StartSetups is used and not StartManager, because the latter would publish an adult's
        // age and end the wait that this test needs.
        StartSetups();
        new AdManager().Initialize();
        Pass(1);
        // Consent was given when the start began, so only a second look after the age has arrived
        // can keep the library off.
        consent.CanRequestAds = false;
        Controllers.Publish(child);
        Pass(1);

        Assert.False(Network.IsStarted);
    }

    [Fact]
    public void Consent_that_is_taken_back_while_the_library_starts_drops_the_waiting_requests()
    {
        StartSetups();
        new AdManager().Initialize();
        Ads.Run(AdManagerMode.All);
        Pass(1);
        Controllers.Publish(AgeCheckResult.Adult());
        // The library counts as started while the requests are still waiting, and consent is
        // withdrawn in that gap.
        StepUntil(() => Network.IsStarted);
        consent.CanRequestAds = false;
        Pass(1);

        Assert.Empty(Network.Requests);
    }

    [Fact]
    public void Consent_that_is_taken_back_later_ends_the_requests()
    {
        RunAds();
        var requests = Network.Requests.Count;
        consent.CanRequestAds = false;
        // Watching uses up a video, which would normally be replaced, and the 60 seconds leave
        // ample time for the usual retry after about 30.
        Watch();
        Pass(60);

        // Without this the test would also pass if nothing had ever been requested.
        Assert.True(requests > 0);
        Assert.Equal(requests, Network.Requests.Count);
    }

    [Fact]
    public void Everybody_is_told_of_a_child_before_any_ad_is_requested()
    {
        StartSetups();
        new AdManager().Initialize();
        Pass(1);
        // A second has passed and the age is still unknown, so the library must not have started.
        Assert.False(Network.IsStarted);

        Controllers.Publish(child);
        StepUntil(Ads.IsPossibleToShowVideo);

        Assert.Equal(new(true, true, "G"), Network.Configuration);
        Assert.True(consent.WasToldUnderAge);
        // The indexer throws for a name that was never set, so a forgotten network fails the test
        // just as a false value does.
        string[] names = ["MixedAudience", "AgeRestrictedUser", "user.nonbehavioral", "COPPAStatus"];
        Assert.All(names, name => Assert.True(switches[name]));
    }

    /// <summary>
    /// Silence is read by country: agreeing to the terms turns targeting on in the US and leaves it
    /// off in Germany. An explicit false stays false in both.
    /// </summary>
    [Theory]
    [InlineData("DE", null, false)]
    [InlineData("DE", false, false)]
    [InlineData("DE", true, true)]
    [InlineData("US", null, true)]
    [InlineData("US", false, false)]
    public void Agreeing_to_the_terms_never_undoes_a_refusal(string country, bool? answer, bool isTargeted)
    {
        Fake.Country = country;
        StartManager();
        // The answer has to be given before the terms are agreed to, for that is the step which
        // must not overwrite it.
        if (answer is { } agreed)
            Platform.IsTargetingAdsAgreed = agreed;

        Platform.IsTOSAgreed = true;
        // Forces a fresh request, because the npa value is read from the last one; "1" asks for
        // ads that are not personalised.
        Ads.RunInterstitialAds();

        string[] names = country == "US"
            ? ["HasUserConsent", "privacy.consent", "CCPAStatus"]
            : ["HasUserConsent", "gdpr.consent", "GDPRStatus"];
        Assert.All(names, name => Assert.Equal(isTargeted, switches[name]));
        Assert.Equal(isTargeted ? "0" : "1", Network.Requests[^1].Request.Extras["npa"]);
    }

    [Theory]
    [InlineData("DBABL~BVQVAAAAAg", UsOptOutState.OptedOut)]
    [InlineData("DBABL~BVQqAAAAAg", UsOptOutState.NotOptedOut)]
    [InlineData("DBABL~BAAAAAAAAg", UsOptOutState.Unknown)]
    [InlineData("DBACNY~BVQVAAAAAg", UsOptOutState.Unknown)]
    internal void The_US_choice_reaches_the_networks_and_late_listeners_and_stays(string gpp, UsOptOutState expected)
    {
        (consent.ConsentStatus, consent.ArePrivacyOptionsRequired) = (ConsentStatus.NotRequired, true);
        consent.Answers = $$"""{ "IABGPP_HDR_GppString": "{{gpp}}" }""";
        StartManager();

        Finish(UmpHelper.ShowPrivacyOptionsAsync());
        Platform.IsTOSAgreed = true;
        var heard = UsOptOutState.Unknown;
        // Subscribing comes after the choice was made, so the listener can hear it only if the
        // current state is passed on at subscription.
        UmpPrivacySignal.OnUsOptOutChanged += state => heard = state;

        Assert.Equal(expected, heard);
        Assert.Equal(expected == UsOptOutState.OptedOut, switches.GetValueOrDefault("DoNotSell"));
        // An unknown choice is treated like no opt-out: CCPAStatus turns false only for OptedOut.
        Assert.Equal(expected != UsOptOutState.OptedOut, switches["CCPAStatus"]);
    }

    [Fact]
    public void Limited_data_use_is_tried_until_it_has_worked_once()
    {
        ExpectError("broken library");
        switches.FailsOnce = true;
        for (var start = 0; start < 3; start++)
            AdSettingSender.EnableLimitedDataUse();
        // The first call throws, the second works and the third is not passed on, which makes two.
        Assert.Equal(2, switches.OptionCalls);
    }

    [Fact]
    public void The_social_library_is_limited_once_it_has_started_and_only_once()
    {
        var library = new SocialLibrary();
        IFacebookSdk.Current = library;
        StartSetups();
        Pass(1);
        Assert.Empty(library.Calls);

        FacebookInitializer.Initialize();
        Pass(0.1f);
        // The list is compared as a whole, so a second "LDU" from this explicit call would fail
        // the test.
        Finish(FacebookInitializer.EnableLimitedDataUse());
        Assert.Equal(["activate", "LDU"], library.Calls);
    }

    sealed class SocialLibrary : IFacebookSdk
    {
        public List<string> Calls { get; } = [];

        public bool IsInitialized { get; private set; }

        public void Init(Action onDone)
        {
            // Set before the callback, so that code run by onDone already finds the library
            // initialized.
            IsInitialized = true;
            onDone();
        }

        public void ActivateApp() => Calls.Add("activate");

        public void SetDataProcessingOptions(string[] options, int country, int state) => Calls.AddRange(options);
    }

    /// <summary>The switches by name.</summary>
    sealed class Switches : Dictionary<string, bool>, INetworkPrivacySwitches
    {
        public int OptionCalls { get; private set; }

        public bool FailsOnce { get; set; }

        /// <summary>
        /// A later value replaces an earlier one, so tests see the final state and not how often it
        /// was set.
        /// </summary>
        public void Set(AdNetwork network, string name, bool value, string? messageVersion = null) => this[name] = value;

        public void SetDataProcessingOptions(string[] options, (int Country, int State)? region)
        {
            // Counts before it throws, so the failed call is included in OptionCalls.
            if (++OptionCalls == 1 && FailsOnce)
                throw new InvalidOperationException("broken library");
        }
    }
}
