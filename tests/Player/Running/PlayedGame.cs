using Cellora.Desktop;

namespace Cellora.Playing;

/// <summary>The game as it is, with somebody who plays one leg of a journey in it.</summary>
sealed class PlayedGame(CelloraGame game, Journey journey) : Setup
{
    /// <summary>Unknown as long as the script runs.</summary>
    bool? held;

    public override string Name => game.Name;

    /// <summary>0 only when the leg was played to its end, and nothing failed up to the game's last moment.</summary>
    public static int Run(Leg leg)
    {
        var journey = Journey.Begin(leg);
        using var served = new ServedGame(journey.Arguments);
        return new PlayedGame(served.Game, journey).Run();
    }

    public override void Register() => game.Register();

    public override void AssembliesLoaded() => game.AssembliesLoaded();

    public override void BeforeFirstScene()
    {
        game.BeforeFirstScene();
        journey.SetOut();
    }

    public override void OpenFirstScene() => game.OpenFirstScene();

    public override void AfterFirstScene()
    {
        game.AfterFirstScene();
        Play().Forget();
    }

    internal override void Step(float seconds) => journey.RunFrame(seconds);

    int Run()
    {
        var code = Window.Run(this);
        var complaints = journey.FailureRecord.Complaints;
        foreach (var complaint in complaints)
            Console.Error.WriteLine(complaint);
        if (held is null && !journey.IsQuitting)
            Console.Error.WriteLine("The game has ended in the middle of the journey.");
        return code == 0 && (held ?? journey.IsQuitting) && complaints.Count == 0 ? 0 : 1;
    }

    async Task Play()
    {
        try { held = await journey.PlayLeg(); }
        finally { App.Quit(); }
    }
}
