using Cellora.Net;

namespace Cellora.Gallery;

/// <summary>
/// Wild play without a window: the whole game on one of the player's two computers, with a real server. The same seed plays the
/// same again.
/// </summary>
sealed partial class SteppedWild : SteppedGame
{
    readonly FickleNetwork network = new();
    readonly Holdings[] holdings = [Holdings.OfNewcomer, Holdings.OfNewcomer];
    readonly string[] folders;
    readonly TestServer server;
    readonly Neighbours neighbours;
    readonly Random luck;
    int device;

    /// <param name="isVeteran">He has cleared half of the game on his first computer.</param>
    public SteppedWild(int seed, bool isVeteran)
    {
        (Run, luck, server) = (new(seed), new(seed), StartServer());
        folders = [Path.Combine(Device.DataFolder, "first"), Path.Combine(Device.DataFolder, "second")];
        neighbours = new(server);
        Time.Ahead = TimeSpan.FromDays(luck.Next(365));
        Launch(isVeteran ? ClearHalf : null);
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
            App.End();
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
        foreach (var package in root.packages.Where(static package => !package.isDaily).Where(_ => luck.Next(2) == 0))
            Flow.Director.ProcessOfferPack(package, package.levels.Length - luck.Next(3));
        Preferences.Save();
        holdings[device] = holdings[device] with { Stars = root.StarCount() };
    }
}
