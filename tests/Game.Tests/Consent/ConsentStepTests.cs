/*
 * Follows the single steps of consent, which are the notice with its documents, the ad form, the
 * tracking question and the opt-out report. A test usually starts the module, replaces the outside
 * service with a scripted one, begins a step through JxConsentHelper and lets frames run until its
 * task ends. It then checks the stored answers, the events and the screen lock, which must be free
 * again however the step ended. Preferences, the rejection flag and the scripted services are
 * static, so they are set before the step begins.
 */
using Cellora.Ads;
using Cellora.Consent;

namespace Cellora.Game.Tests;

public class ConsentStepTests : ConsentTest
{
    [Fact]
    public void A_minor_in_the_United_States_is_asked_neither_for_the_terms_nor_about_tracking()
    {
        StartConsent();
        // Publishing the result by hand puts the age check aside, so no store has to answer.
        Controllers.Publish(new(true, RestrictionPresets.Texas, SignificantChangeStatus.Ok, true));
        var events = RecordedEvents.Listen();

        // Both steps must be over on return, without a frame passing. The second begins only if
        // the first has completed.
        Assert.True(JxConsentHelper.BeginAsyncWithSystemAlert().IsCompleted && JxConsentHelper.BeginATTAsync().IsCompleted);
        Assert.Equal((false, "- -", 0), (Alerts.IsOpen, Answers, events.Events.Count));
    }

    [Fact]
    public void The_documents_open_above_the_notice_and_leaving_that_is_no_agreement()
    {
        StartConsent();
        var step = JxConsentHelper.BeginAsyncWithSystemAlert();
        Pass(0.5f);
        // These are screen points taken once. The second is clicked after the first document has
        // closed, so the notice must still be in the same place.
        var links = Links();

        Click(links[0]);
        Assert.True(Sight.Shows("Cellora is free to play."));
        Click("close");
        Click(links[1]);
        Assert.True(Sight.Shows("What stays on your computer"));
        // The first Escape closes only the document on top, and the second leaves the notice,
        // which ends the step with nothing stored.
        PressEscape();
        Assert.Equal((false, true), (Sight.Shows("What stays on your computer"), Alerts.IsOpen));

        PressEscape();
        Finish(step);
        Assert.Equal(("- -", false), (Answers, ScreenLock.IsLock));
    }

    [Theory]
    [InlineData("JxConsent")]
    [InlineData("ConsentWorld")]
    [InlineData("scene")]
    public void A_step_ends_and_frees_the_screen_when_something_is_lost(string lost)
    {
        AllowErrors("lost");
        StartConsent();
        // For "scene" an empty scene is registered under that name; otherwise building the named
        // template throws.
        Templates.Replace(lost, () => lost == "scene" ? new SceneObject() : throw new InvalidOperationException("lost"));
        var calls = 0;

        JxConsentHelper.Begin(() => calls++);
        // The scene changes only after the step has begun, so this row takes away a step that is
        // already running.
        if (lost == "scene")
            Scenes.Open(lost);
        Step();

        // The callback must come exactly once, as a caller waiting for it would otherwise hang or
        // go on twice.
        Assert.Equal((1, false, "- -"), (calls, ScreenLock.IsLock, Answers));
        Assert.Null(Scenes.Find<JxConsentBehaviour>());
    }

    /// <summary>
    /// The flag starts opposite to its outcome where a status must change it: Agreed and
    /// NotRequired clear it, Rejected sets it. Obtained, ReadyToShow and LoadError leave it as it
    /// was. Only Agreed and Rejected store an answer.
    /// </summary>
    [Theory]
    [InlineData(UmpStatusType.Agreed, true, "- yes", false, true)]
    [InlineData(UmpStatusType.Rejected, false, "- no", true, true)]
    [InlineData(UmpStatusType.NotRequired, true, "- -", false, true)]
    [InlineData(UmpStatusType.Obtained, true, "- -", true, true)]
    [InlineData(UmpStatusType.ReadyToShow, false, "- -", false, false)]
    [InlineData(UmpStatusType.LoadError, true, "- -", true, false)]
    internal void The_answer_of_the_ad_form_is_stored_at_the_start_and_from_the_settings(
        UmpStatusType status, bool wasRejected, string answers, bool isRejected, bool succeeds)
    {
        StartConsent();
        UmpHelper.SetUmpConsent(new Form(status));
        foreach (var isStart in new[] { true, false })
        {
            // Clears what the first pass stored, or the second could match on an old answer.
            Preferences.DeleteAll();
            JxConsentBehaviour.IsGdprRejected = wasRejected;

            var result = Finish(isStart ? JxConsentHelper.BeginCmpAsync() : JxConsentHelper.ShowOptOutAdsSettingAsync());

            Assert.Equal((answers, isRejected, false), (Answers, JxConsentBehaviour.IsGdprRejected, ScreenLock.IsLock));
            // From the settings the result is Success whatever the form says; at the start
            // ReadyToShow and LoadError are not. LoadError thus fails in the first pass and
            // succeeds in the second.
            Assert.Equal(succeeds || !isStart, result == R7NConstants.Success);
        }
    }

    [Fact]
    public void The_screen_is_locked_until_the_ad_form_has_ended_even_if_it_breaks()
    {
        ExpectError("broken form");
        StartConsent();
        // Keeps the form open until the test ends it, so the lock can be checked in between.
        var form = new TaskCompletionSource<UmpResult?>();
        UmpHelper.SetUmpConsent(new Form(() => form.Task));
        var choice = JxConsentHelper.ShowOptOutAdsSettingAsync();
        Pass(1);
        Assert.Equal((false, true), (choice.IsCompleted, ScreenLock.IsLock));

        form.SetException(new InvalidOperationException("broken form"));
        Finish(choice);
        Assert.False(ScreenLock.IsLock);
    }

    /// <summary>
    /// The first three rows would answer AUTHORIZED if asked, so a prompt shown by mistake would
    /// add att_agree and change the report. Version 14.4 is too old and 17.4 is recent enough. In
    /// the last row the request breaks, which is reported as not_determined.
    /// </summary>
    [Theory]
    [InlineData("Android", 17, false, TrackingStatus.AUTHORIZED, "r7n_finish_att: not_determined", null)]
    [InlineData("iOS", 14, false, TrackingStatus.AUTHORIZED, "r7n_finish_att: not_determined", null)]
    [InlineData("iOS", 17, true, TrackingStatus.AUTHORIZED, "r7n_finish_att: not_determined", null)]
    [InlineData("iOS", 17, false, TrackingStatus.AUTHORIZED, "att_agree: authorized, r7n_finish_att: authorized", true)]
    [InlineData("iOS", 17, false, TrackingStatus.DENIED, "att_agree: denied, r7n_finish_att: denied", false)]
    [InlineData("iOS", 17, false, null, "r7n_finish_att: not_determined", null)]
    internal void Only_a_recent_iOS_asks_about_tracking_and_not_after_a_no_to_the_ad_form(
        string system, int version, bool isRejected, TrackingStatus? answer, string reported, bool? agreed)
    {
        AllowErrors("no prompt");
        (ApplicationUtil.PretendedSystem, JxConsentBehaviour.IsGdprRejected) = (system, isRejected);
        ITrackingAuthorization.Current = new Prompt(new(version, 4), answer);
        var events = RecordedEvents.Listen();
        // Stays null unless the event is raised, which tells "not asked" from a refusal.
        bool? told = null;
        Platform.ATTAgree += isAgreed => told = isAgreed;

        Finish(JxConsentHelper.BeginATTAsync());

        Assert.Equal((reported, agreed, false), (string.Join(", ", events.Lines), told, ScreenLock.IsLock));
    }

    [Fact]
    public void An_opt_out_is_reported_once_for_each_change()
    {
        var events = RecordedEvents.Listen();
        // Published before the module starts, so the report has to pick up a state that is already
        // known.
        UmpPrivacySignal.Publish(UsOptOutState.OptedOut);
        StartConsent();
        Assert.Single(events.Events);
        UsOptOutLogger.AfterSceneLoad(); // hears the known state again, like the next start

        OnOtherThread(() => Attempt.Run(() => UmpPrivacySignal.Publish(UsOptOutState.NotOptedOut)));
        // The change came from another thread and is not reported until the next frame, which Step
        // runs.
        Assert.Single(events.Events);
        Step();

        Assert.Equal(["r7n_us_optout: opted_out", "r7n_us_optout: not_opted_out"], events.Lines);
    }

    /// <summary>
    /// The two results are independent. "011" fails the first purpose because its first digit is 0,
    /// yet IsAgreed is true; "10" gives the reverse. The vendor string does not decide IsAgreed by
    /// itself, as "00" goes with true and "1" with false.
    /// </summary>
    [Theory]
    [InlineData("{}", false, false)]
    [InlineData("""{"IABTCF_PurposeConsents":"011","IABTCF_VendorConsents":"00"}""", false, true)]
    [InlineData("""{"IABTCF_PurposeConsents":"10","IABTCF_VendorConsents":"1"}""", true, false)]
    public void The_stored_consent_strings_say_whether_the_player_agreed(string stored, bool toFirstPurpose, bool toVendors)
    {
        File.WriteAllText(Path.Combine(Device.DataFolder, "consents.json"), stored);
        Assert.Equal((toFirstPurpose, toVendors), (CMPDataAccess.IsAgreedReadFromPurposeConsent(), CMPDataAccess.IsAgreed()));
        // No row stores this ID, so the text shows -1 for it.
        Assert.StartsWith("IABTCF_CmpSdkID: -1\nIABTCF_CmpSdkVersion",
            CMPDataAccess.GetHumanReadableTCString(), StringComparison.Ordinal);
    }

    /// <summary>Answers on another thread; without an answer it breaks.</summary>
    sealed class Prompt(Version version, TrackingStatus? answer) : ITrackingAuthorization
    {
        public event Action<TrackingStatus>? RequestDone;

        public Version SystemVersion => version;

        public TrackingStatus Status { get; private set; }

        public void Request()
        {
            // Without an answer this throws before Status is set and before RequestDone is raised,
            // so the step gets no reply at all.
            Status = answer ?? throw new InvalidOperationException("no prompt");
            // Status is set first, so a listener that reads it on the other thread sees the
            // answer.
            OnOtherThread(() => Attempt.Run(() => RequestDone?.Invoke(Status)));
        }
    }
}
