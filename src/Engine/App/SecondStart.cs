namespace Cellora.Engine;

/// <summary>What the player sees in place of a game that already runs on the same folder. It reads and writes no file.</summary>
sealed class SecondStart(string name) : Setup
{
    /// <summary>A start that nobody watches, by a script for example, has to end too.</summary>
    const float LongestSeconds = 30;

    public override string Name => name;

    public override void OpenFirstScene()
    {
        Log.Error($"{name} is already running on {Device.DataFolder}. This second start ends and changes nothing.");
        App.QuitRequested.Add(static _ => App.Quit(exitCode: 1)); // however it ends, nobody has played
        Scenes.Add(new Camera { Background = Color.Hex("#123A45") });
        Tell().Forget();
    }

    async Task Tell()
    {
        var answer = Alerts.Show($"{name} is already running", "Its window is still open, perhaps behind another one. Please go on playing there.");
        await Task.WhenAny(answer, Frames.DelayUnscaled(LongestSeconds));
        App.Quit();
    }
}
