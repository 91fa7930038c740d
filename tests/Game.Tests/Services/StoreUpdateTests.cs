/*
 * Drives StoreUpdateChecker with two scripted sources: a list of suggested versions from the web
 * and the build that the store offers, given by ScriptedUpdates. Start joins both to the platform
 * and must run after a test has prepared its answers, because the check begins with the platform.
 * The tests then wait for the question whether an update is needed, or pass time by hand, and look
 * at the chosen suggestion, the events and the errors. A later InitializeAsync repeats the check,
 * as another start of the game would.
 */
using Cellora.Services;

namespace Cellora.Game.Tests;

/// <summary>The installed version is 1.2.3 with build 1; the store offers build 5.</summary>
public sealed class StoreUpdateTests : AnalyticsTest
{
    const string Address = "https://updates.test";
    const string Forced = """[{"version":"1.3.0","versionCode":5,"priority":5,"message":"Now"}]""";

    readonly ScriptedUpdates store = new();

    [Fact]
    public void Without_an_address_nobody_waits()
    {
        StartPlatform();
        // No address is configured here, so the question must be answered at once with no,
        // although it is asked with a limit of 5.
        var question = StoreUpdateChecker.IsNeedUpdateAsync(5);
        Assert.True(question.IsCompleted);
        Assert.False(Finish(question));
        Assert.Empty(Web.Sent);
    }

    [Theory]
    [InlineData("1:5 6:5", null)]
    [InlineData("3:2 5:2 4:2", 5)]
    [InlineData("5:1 2:4", 2)]
    [InlineData("3:9 4:5", 4)]
    [InlineData("3:0 4:-2", 4)]
    public void The_most_urgent_build_that_the_store_has_is_chosen(string buildsAndPriorities, int? chosen)
    {
        // Builds are written as "build:priority". In "1:5 6:5" build 1 is already installed and
        // the store has no 6, so nothing is left. In "3:2 5:2 4:2" the priorities tie and the
        // highest build wins. The last two rows show the limits: 9 counts no more than 5, and -2
        // no less than 0, so build 4 wins both as the higher one.
        var list = buildsAndPriorities.Split(' ').Select(entry => entry.Split(':'));
        Web.Answer(Address, Json.Write(list.Select(entry => new { versionCode = entry[0], priority = entry[1] })));
        Start();
        Assert.Equal(chosen != null, Finish(StoreUpdateChecker.IsNeedUpdateAsync(5)));
        Assert.Equal(chosen, StoreUpdateChecker.GetVersionSuggestion()?.versionCode);
    }

    [Fact]
    public void A_forced_update_comes_from_a_real_server_and_the_next_check_tells_whether_it_was_made()
    {
        var server = Listen(call => call.Answer(Forced));
        var events = Start(server.Address);
        Assert.True(Finish(StoreUpdateChecker.IsNeedUpdateAsync(5)));
        StoreUpdateChecker.ShowSystemUpdatePopup();
        Assert.Equal([AppUpdateFlow.Immediate], store.Flows);
        // The event carries each fact as text in this fixed order. The installed 1.2.3 differs
        // from the suggested 1.3.0, and build 5 is both the store's offer and the suggestion.
        Assert.Equal(
            ["isNeeded : True", "isTimeOut : False", "localVer : Version: 1.2.3, BundleVersionCode: 1", "storeVer : 5",
                "suggestVer : Version: 1.3.0, BundleVersionCode: 5", "suggestPriority : MustImmediately", "suggestMsg : Now"],
            Assert.Single(events.Of("storeupdate_custom")));

        // The installed version now equals the one suggested before, which is how the repeated
        // check can report the update as made.
        Fake.Version = "1.3.0";
        Finish(StoreUpdateChecker.InitializeAsync());
        Assert.Equal(["True", "1.3.0"], Assert.Single(events.Of("storeupdate_didupdated")));
        Assert.Equal("/api/storeupdate/cellora", Assert.Single(server.Calls).Target);
        // The one-time question uses up its answer: the first call says yes and the second no,
        // although the update is still the same.
        Assert.Equal([true, false], [StoreUpdateChecker.IsNeedUpdateOnce(), StoreUpdateChecker.IsNeedUpdateOnce()]);
    }

    [Theory]
    [InlineData("<html>", 200, "JSON parsing failed : <html>")]
    [InlineData("{}", 200, "JSON parsing failed : {}")]
    [InlineData("""[{"version":"soon","versionCode":5}]""", 200, "not semVer format! soon")]
    [InlineData("[null]", 200, null)]
    [InlineData("null", 200, null)]
    [InlineData(Forced, 404, null)]
    public void A_bad_list_suggests_nothing_and_holds_up_no_page(string body, int status, string? error)
    {
        Web.Answer(Address, body, status);
        Start();
        // The check has to end within half a second, so a bad answer must not be waited on or
        // retried at length.
        StepUntil(() => !StoreUpdateChecker.IsProgressing, 0.5f);
        Assert.Null(StoreUpdateChecker.GetVersionSuggestion());
        // Only some of the rows raise this error, so it is allowed and not expected. The rows with
        // a text of their own must log that text.
        AllowErrors("JsonException");
        if (error != null)
            ExpectError(error);
    }

    [Fact]
    public void The_check_waits_for_a_network_but_not_for_silent_services()
    {
        Device.IsOnline = false;
        Web.KeepSilent(Address);
        store.Answer = new TaskCompletionSource<AppUpdateInfo>().Task;
        Start();
        var completions = 0;
        StoreUpdateChecker.AddCallback(_ => completions++);
        Assert.False(Finish(StoreUpdateChecker.IsNeedUpdateAsync(5)));
        // While the device is offline the question ends with no and no request has gone out, so
        // the check itself is still waiting for the network.
        Assert.Empty(Web.Sent);

        Device.IsOnline = true;
        // Neither the web nor the store ever answers, so only the time-outs of the check can end
        // it within these 3.4 seconds. The callback must then have come exactly once, and the open
        // request must have been cancelled.
        Pass(3.4f);
        Assert.Equal(1, completions);
        Assert.True(Assert.Single(Web.Sent).Aborted.IsCancellationRequested);
        ExpectError("TaskCanceledException");
        ExpectError("AppUpdateHelper.InitializeAsync Failed!");
    }

    [Fact]
    public void A_store_that_fails_is_taken_to_offer_nothing_new_and_is_asked_again()
    {
        Web.Answer(Address, Forced);
        store.Answer = Task.FromResult(new AppUpdateInfo(0, "ErrorApiNotAvailable"));
        Start();
        // The list alone would force build 5, but without a build from the store there is nothing
        // to update to, so the answer is no.
        Assert.False(Finish(StoreUpdateChecker.IsNeedUpdateAsync(5)));
        ExpectError("ErrorApiNotAvailable");
        ExpectError("AppUpdateHelper.InitializeAsync Failed!");

        // The failed answer must not be kept: the next check asks the store again, gets build 5
        // and now finds the update needed.
        store.Answer = Task.FromResult(new AppUpdateInfo(5));
        Finish(StoreUpdateChecker.InitializeAsync());
        Assert.True(StoreUpdateChecker.IsNeedUpdate());
    }

    RecordedEvents Start(string address = Address)
    {
        (PlatformContext.ConfigurationTable.storeupdate_address, IAppUpdateService.Current) = (address, store);
        // Listening begins before the platform starts, so events from the first check are recorded
        // too.
        var events = StartListening();
        StartPlatform();
        return events;
    }

    sealed class ScriptedUpdates : IAppUpdateService
    {
        /// <summary>
        /// A test may replace this with a failed or an endless task. GetAppUpdateInfo hands out
        /// whichever task is set when it is called.
        /// </summary>
        public Task<AppUpdateInfo> Answer { get; set; } = Task.FromResult(new AppUpdateInfo(5));

        public List<AppUpdateFlow> Flows { get; } = [];

        public Task<AppUpdateInfo> GetAppUpdateInfo() => Answer;

        public Task StartUpdate(AppUpdateInfo info, AppUpdateFlow flow)
        {
            Flows.Add(flow);
            return Task.CompletedTask;
        }
    }
}
