using Cellora.Net;

namespace Cellora.Gallery;

/// <summary>
/// Wild play in stepped time: the whole game on one of the player's two computers, with a real server. The same seed plays the
/// same again.
/// </summary>
sealed partial class SteppedWild : SteppedGame
{
    /// <summary>In a veteran's packages: a crown or a tenth level is near.</summary>
    static readonly int[] levelsLeft = [0, 0, 1, 2, 11];

    readonly FickleNetwork network = new();
    readonly Holdings[] holdings = [Holdings.OfNewcomer, Holdings.OfNewcomer];
    readonly string[] folders;
    readonly TestServer server;
    readonly Neighbours neighbours;
    readonly Random luck;
    readonly WildDesk desk;
    int device;

    /// <param name="seed">
    /// With an even one the player has cleared half of the game on his first computer. With two of three he buys nothing, and so
    /// keeps seeing ads and running out of coins.
    /// </param>
    public SteppedWild(int seed, WildDesk? desk = null)
    {
        this.desk = desk ?? new();
        (Run, luck, server) = (new(seed), new(seed), StartServer());
        folders = [Path.Combine(Device.DataFolder, "first"), Path.Combine(Device.DataFolder, "second")];
        neighbours = new(server);
        Run.Player.MayDo = next => seed % 3 == 0 || next is not WildEvent.Click { On: "Take it" };
        Time.Ahead = TimeSpan.FromDays(luck.Next(365));
        Launch(seed % 2 == 0 ? ClearHalf : null);
    }

    public WildRun Run { get; }

    /// <exception cref="WildFailure">With the seed and the last events.</exception>
    public void Play(int events)
    {
        try
        {
            foreach (var next in Run.Events(events))
                CarryOut(next);
        }
        catch (Exception failure)
        {
            throw new WildFailure($"{failure.Message}\n{Run.Describe()}", failure is WildFailure ? null : failure);
        }
    }

    void Launch(Action? prepare = null)
    {
        App.Reset();
        desk.Open();
        Environment.SetEnvironmentVariable(PlayerFolder.Variable, Directory.CreateDirectory(folders[device]).FullName);
        Preferences.UseFolder(folders[device]);
        (Clock.Wall, Chance.Source, Log.ToConsole) = (Time, new Random(luck.Next()), false);
        network.Connect();
        var failures = new FailureRecord();
        App.Start(new CelloraGame { Server = server.Address });
        prepare?.Invoke();
        Run.Watch.Begin(holdings[device], failures);
    }

    void Restart(WildEvent.Restart restart)
    {
        if (!restart.IsKilled)
        {
            App.End();
            Run.Watch.Look(); // a video that was watched to its end brings its coins now
        }
        Run.Watch.Check();
        if (WildWatch.IsWipeDue && !network.HasDeleted)
            throw new WildFailure($"The progress will be wiped, but nobody has deleted an account.");
        holdings[device] = WildWatch.IsWipeDue ? Holdings.OfNewcomer : Run.Watch.Holdings;
        if (restart.OnOtherDevice)
            device = 1 - device;
        Launch();
    }

    void ClearHalf()
    {
        var root = DataContainer.Data;
        Platform.IsTOSAgreed = true;
        root.tutorialdata.SaveMarked(nameof(SteppedWild), static shown => shown.isFirst = false);
        var begun = root.packages.Where(package => !package.isDaily && luck.Next(2) == 0).ToList();
        foreach (var package in begun)
            Flow.Director.ProcessOfferPack(package, package.levels.Length - levelsLeft[luck.Next(levelsLeft.Length)]);
        var last = begun.Shuffle(luck).First(static package => !package.record.isClear);
        root.options.SaveMarked(nameof(SteppedWild), options =>
        {
            (options.quickPackageName, options.quickLevelIndex) = (last.name, last.ClearCount(-1));
            options.currentVersion = "0.9.0";
        });
        Preferences.Set(Store.WalletInstance.StorageKey, """["coin",100,"hint",7]"""); // as an earlier version has left it
        Preferences.Save();
        holdings[device] = holdings[device] with { Stars = root.StarCount() };
    }
}
