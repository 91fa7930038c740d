using Cellora.Services;

namespace Cellora.Playing;

/// <summary>A game that a link has started rests on its title page, which is no stall, and then hangs, which is one.</summary>
sealed class LinkAndStall : Journey
{
    public override string[] Arguments => ["cellora-deeplink://open?level=12"];

    static bool HasReport => File.Exists(Path.Combine(Device.DataFolder, DesktopWatchdog.FileName));

    protected override void Prepare() => SkipWelcome();

    protected override async Task Play()
    {
        await ReachTitle();
        Check(DeepLinkReceiver.Host == "open" && DeepLinkLevelHelper.Level == 12);

        App.SetPaused(true); // the slowest that the loop ever runs, and nothing is drawn
        await Patience.Within(Watchdog.Timeout * 1.5f, static () => HasReport);
        App.SetPaused(false);
        Check(!HasReport);

        Check(SpinWait.SpinUntil(static () => HasReport, TimeSpan.FromSeconds(Watchdog.Timeout * 3)));
        RestartInto(ComeBack);
    }

    async Task ComeBack()
    {
        ExpectError("Watchdog Exit");
        await ReachTitle();
        Check(!HasReport);
        Check(File.ReadAllText(new CrashFile(Device.DataFolder).FilePath).Contains("did not respond", StringComparison.Ordinal));
    }
}
