namespace Cellora.Playing;

/// <summary>The game as it is, with somebody who plays it.</summary>
sealed class PlayedGame(int levels) : Setup
{
    readonly CelloraGame game = new();

    public override string Name => game.Name;

    public override void Register() => game.Register();

    public override void AssembliesLoaded() => game.AssembliesLoaded();

    public override void BeforeFirstScene()
    {
        game.BeforeFirstScene();
        Profile.OnCompleteSetUserLv += () => Log.ToConsole = true; // players have a silent console, whoever watches them has not
    }

    public override void OpenFirstScene() => game.OpenFirstScene();

    public override void AfterFirstScene()
    {
        game.AfterFirstScene();
        Play().Forget();
    }

    async Task Play()
    {
        try
        {
            await new Player().Play(levels);
            App.Quit();
        }
        catch (Exception failure)
        {
            Log.Error("The player gave up", failure);
            App.Quit(1);
        }
    }
}
