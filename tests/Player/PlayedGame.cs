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
        DataContainer.Data.packages = [Tour()];
        Profile.OnCompleteSetUserLv += () => Log.ToConsole = true; // players have a silent console, whoever watches them has not
    }

    public override void OpenFirstScene() => game.OpenFirstScene();

    public override void AfterFirstScene()
    {
        game.AfterFirstScene();
        Play().Forget();
    }

    /// <summary>Ordinary levels, levels with decoys and levels to turn blocks in, from easy to hard.</summary>
    Data.Package Tour()
    {
        var all = DataContainer.Data.packages.SelectMany(static package => package.levels)
            .ToLookup(static level => (level.isRotate, level.isFake));
        Data.Level[][] kinds = [[.. all[(false, false)]], [.. all[(false, true)]], [.. all[(true, false)]]];
        return new()
        {
            name = "tour", display = "Tour",
            levels = [.. Enumerable.Range(0, levels).Select(i => kinds[i % 3][kinds[i % 3].Length * i / levels])],
        };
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
