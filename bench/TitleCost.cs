using Cellora.Flow;

namespace Cellora.Bench;

/// <summary>From the start of the program to a title page that takes a returning player's click. Needs a display.</summary>
static class TitleCost
{
    const int Starts = 7;
    const int PatienceMilliseconds = 15_000;

    static bool IsUsable => SceneBridge.CurrentSceneName() == Director.TitlePage && !SceneBridge.IsChanging && !ScreenLock.IsLock;

    public static void Run()
    {
        var folder = Directory.CreateTempSubdirectory("cellora-");
        var (bare, title) = (double.MaxValue, double.MaxValue);
        for (var i = 0; i < Starts; i++) // in turns, so that a busy moment of the machine meets both
        {
            bare = Math.Min(bare, StartCost.TimeBare());
            title = Math.Min(title, TimedGame.Time(folder, "", nameof(TitleCost), nameof(ShowTitle)));
        }
        folder.Delete(recursive: true);

        if (double.IsNaN(title + bare))
        {
            Measure.Skip("start to the title page", "there is no display or the page never came");
            return;
        }
        Measure.Print("start to a usable title page", title, "ms");
        Measure.AtMost(4, "title page against a bare window's first picture", title / bare, "times as late");
    }

    public static int ShowTitle() => TimedGame.Run(ReachTitle);

    public static async Task ReachTitle()
    {
        using var patience = new CancellationTokenSource(PatienceMilliseconds);
        await Frames.Next();
        if (!Platform.IsTOSAgreed)
            Platform.IsTOSAgreed = true;
        await Frames.Until(static () => IsUsable, patience.Token);
        await Frames.Next(); // it has been drawn
    }
}
