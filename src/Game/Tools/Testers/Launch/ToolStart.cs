using Cellora.Flow;

namespace Cellora.Tools;

/// <summary>The start of a game whose command line asks for a tool.</summary>
static class ToolStart
{
    /// <summary>The exit code when the tool could not begin.</summary>
    const int Refused = 2;

    /// <summary>
    /// Nobody is there to answer the first scene's questions, so it is left out. They stay unanswered, and what needs a consent
    /// stays off.
    /// </summary>
    public static async Task Run()
    {
        Log.ShowsPlain = true; // in which tools report
        Scenes.Open(Director.SceneName);
        await Scenes.Find<Director>()!.Booted;
        await Frames.Next();
        try
        {
            EnvironmentArgumentHelper.ActivateHandler();
        }
        catch (Exception failure) // or the game would sit on its title page all night
        {
            Refuse(failure.Message);
        }
    }

    public static void Refuse(string reason)
    {
        Log.ToConsole = true;
        Log.Error($"The command line can't be followed: {reason}");
        App.Quit(Refused);
    }
}
