/*
 * Shows the game's start: first scene, loading, boot progress and waiting gifts. The loading
 * samples set the remote settings and the scripted web's behaviour before they open the scene, so
 * its request meets them.
 */
using Cellora.Flow;
using Cellora.Services;

namespace Cellora.Gallery;

static class StartSamples
{
    /// <summary>What a new player sees first.</summary>
    [Sample]
    static void FirstScene() => Scenes.Open(nameof(EmptyScene));

    /// <summary>The remote settings take their time.</summary>
    [Sample]
    static void Loading(SteppedGame game)
    {
        UseRemoteSettings();
        // The request gets no answer, so the scene stays in its waiting state.
        game.Web.KeepSilent("/getConfig");
        Scenes.Open(LoadingHandler.SceneName);
    }

    [Sample]
    static void LoadingWithUpdate(SteppedGame game) => LoadWithUpdate(game, isOptionalUpdate: true);

    /// <summary>
    /// No boot runs here; the progress is a fixed value.
    /// </summary>
    [Sample]
    static void Booting() => Scenes.Add(new LoadingScreen { Progress = 0.67f });

    [Sample]
    static Backdrop Gifts(SteppedGame game)
    {
        game.StartStore();
        // Must come before the popup, as it logs the player in and fills the inbox. One gift has a
        // message and one has none.
        game.StartInbox(new() { ScriptedInbox.Coins("a", 120, "Thank you for playing!"), ScriptedInbox.Coins("b", 30) });
        Director.ShowCustomReceiveItemsPopup().Forget();
        return new();
    }

    /// <summary>Opens the loading scene while the remote settings tell of a newer version.</summary>
    public static void LoadWithUpdate(SteppedGame game, bool isOptionalUpdate)
    {
        SteppedGame.AgreeToTerms();
        UseRemoteSettings();
        // The value is JSON text inside the JSON answer, so it is written separately first.
        var notice = new { name = StoreUpdate.Key, value = Json.Write(new { version = "99.0", isOptionalUpdate }) };
        game.Web.Answer("/getConfig", Json.Write(new { result = "success", data = new[] { notice } }));
        Scenes.Open(LoadingHandler.SceneName);
    }

    static void UseRemoteSettings() =>
        RemoteConfigSettings.Section.Config = new() { url = "https://config.test", fetchTimeoutInMilliseconds = 8000 };
}
