using Cellora.Flow;
using Cellora.Services;

namespace Cellora.Gallery;

static class DirectorStart
{
    /// <summary>The game after its boot, without the start scenes: platform, wallet, season and the director's hooks.</summary>
    /// <param name="page">The page that the boot opens, if any.</param>
    public static void StartDirector(this SteppedGame game, string? page = null)
    {
        game.StartSetups();
        var director = new Director { FirstPage = page };
        Scenes.Add(new SceneObject(nameof(Director)) { director });
        game.Finish(director.Booted);
    }

    /// <summary>A logged-in player with these gifts waiting. Nobody has looked into the inbox yet.</summary>
    public static void StartInbox(this SteppedGame game, ScriptedInbox inbox)
    {
        game.PretendLogin();
        game.Step(); // the look that follows every login has found no inbox by now
        FrostkinConfig.Section.Config = new() { url = "https://gifts.test" };
        inbox.Serve(game.Web);
    }
}
