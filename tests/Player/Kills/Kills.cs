using Cellora.Account;
using Cellora.CloudSave;
using Cellora.Net;
using Cellora.Store;

namespace Cellora.Playing;

/// <summary>
/// One short life of a game that the <see cref="Killer"/> has started. It finds what the last life was shown, does one deed, and
/// notes each thing that the screen shows as won, until it is killed.
/// </summary>
sealed partial class Kills : Journey
{
    // Lines for the killer.
    public const string Found = "@found";
    public const string Due = "@due";
    public const string Ready = "@ready";
    public const string Failed = "@failed";

    /// <summary>Celebrations and videos pass so much faster.</summary>
    const float Pace = 5;

    Winnings held = null!;
    bool isDue;

    public override void RunFrame(float seconds)
    {
        var pace = SocketTransport.Instance.Open.Count > 0 ? 1 : Pace; // or a server on a slow disk would run out of time
        App.Step(Math.Min(seconds * pace, Clock.LongestFrame));
        if (FailureRecord.Complaints is not [var first, ..])
            return;
        Console.WriteLine($"{Failed} {first}"); // at once: there will be no orderly end
        App.Quit();
    }

    protected override Mouse MouseFor(string window) => new QuickMouse(window);

    protected override void Arrange()
    {
        // The game reports a save that it had begun when it was stopped. Whether that did harm, the promise tells.
        if (Preferences.GetText(SaveMarker.Key, null) is { } writer)
            FailureRecord.Allow(writer);
        Reach(Moment.Start);
        if (Promise.Last is { } promise)
            Ahead = promise.Ahead;
        else
            BringProgress();
    }

    protected override async Task Play()
    {
        try
        {
            await FindWhatWasPromised();
            if (Fate!.IsSpared)
                return;
            if (Fate.UsesCloud && !held.IsConnected)
                await ConnectUnharmed();
            Reach(Moment.Title);
            await Do(Fate.Deed);
            await Frames.Delay(Pace / 2);
        }
        catch
        {
            Console.WriteLine(Failed);
            throw;
        }
        Reach(Moment.End);
        StandStill();
    }

    /// <summary>Enough for the daily puzzles. If the first start is killed in the middle, the next does it again.</summary>
    static void BringProgress()
    {
        SkipWelcome();
        foreach (var level in DataContainer.Data.packages.SelectMany(static package => package.levels).Take(20))
            level.SaveMarked(nameof(Kills), static record => record.isClear = true);
        DataContainer.Data.options.SaveMarked(nameof(Kills), static options => options.quickPackageName = "Novice");
    }

    async Task FindWhatWasPromised()
    {
        static bool HasStarted() => TaloranHelper.IsReady && IAPHelper.Instance.InitState == InitStateType.Initialized
            && (ImprintaHelper.IsSyncInitialized || !ImprintaHelper.IsAllowedDataSync);
        await WaitUntil(static () => HasStarted() || Alerts.IsOpen || Sight.Shows("Keep device"), "the start");
        Check(!Alerts.IsOpen, "the start has nothing to warn of");
        if (Sight.Shows("Keep device")) // killed before the server's answer to an upload, the game doesn't know that copy
        {
            await Click("Keep device");
            await Click("Confirm");
            await WaitUntil(HasStarted);
        }
        await ReachTitle();

        var (promise, found) = (Promise.Last, Winnings.Now);
        Check(promise?.IsKeptBy(found) != false, $"the game keeps its\n  {promise}\nThe player has\n  {found}");
        Promised(found);
        Console.WriteLine(Found);
    }

    /// <summary>From the act on its outcome may be there; once the screen has shown that, it must.</summary>
    async Task Win(Winnings outcome, Func<Task> act, Func<bool> isShown, bool isAimedAt = true)
    {
        new Promise(held, outcome, Ahead).Give();
        if (isAimedAt)
            Reach(Moment.Act);
        await Task.WhenAll(act(), Watch());

        async Task Watch()
        {
            await WaitUntil(isShown, $"the screen to show {outcome}");
            Promised(outcome);
            if (isAimedAt)
                Reach(Moment.Shown);
        }
    }

    void Promised(Winnings shown) => new Promise(held = shown, null, Ahead).Give();

    void Reach(Moment moment)
    {
        if (isDue || moment < Fate!.Moment || Fate.IsSpared)
            return;
        isDue = true;
        if (Fate.Saves == 0)
        {
            Console.WriteLine(Due);
            return;
        }
        var left = Fate.Saves;
        Preferences.Stored += () =>
        {
            if (--left == 0)
                StandStill();
        };
    }

    /// <summary>The killer never writes a line. If he is gone, so is the pipe.</summary>
    static void StandStill()
    {
        Console.WriteLine(Ready);
        Console.ReadLine();
        Environment.Exit(1);
    }
}
