using Cellora.Account;
using Cellora.Net;

namespace Cellora.Gallery;

// The game's account, with a real server or without any.
partial class SteppedGame
{
    TestServer? ownServer;

    /// <summary>A fresh server on this game's clock, which the game calls from now on. Comes before the game's start.</summary>
    /// <param name="keepsData">In a file, which outlives <see cref="TestServer.Restart"/>.</param>
    internal TestServer StartServer(bool keepsData = false)
    {
        ownServer = new(Time, keepsData ? Path.Combine(Device.DataFolder, Addresses.BuiltInFolder) : null);
        Addresses.UseServer(ownServer.Address, isBuiltIn: true);
        return ownServer;
    }

    /// <summary>As in an earlier run: nobody is told. Without it no service outside the game hears who plays.</summary>
    internal static void AgreeToTerms() => Preferences.Set(nameof(Platform.CONSENT.TOS_Agreed), "yes");

    /// <summary>Runs the setups, and steps until the login at the start has ended, well or not.</summary>
    internal void LogIn()
    {
        StartSetups();
        StepUntil(static () => TaloranHelper.IsInitFinished);
    }

    /// <summary>A connected account without any server, for scripted answers. Services are at https://server.test.</summary>
    internal void PretendLogin(string userId = "player-1", string accessToken = "token-1")
    {
        if (App.IsRunning)
            LogIn(); // or its failure would come later and undo this
        Addresses.UseServer("https://server.test");
        AgreeToTerms();
        (TaloranHelper.Info, TaloranHelper.AccessToken) = (new(userId, "password"), accessToken);
        (TaloranHelper.CurrentState, TaloranHelper.IsInitFinished) = (LoginState.Connected, true);
    }
}
