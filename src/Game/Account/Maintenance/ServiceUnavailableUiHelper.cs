using System.Globalization;

namespace Cellora.Account;

/// <summary>What screens say while the servers are under maintenance or out of reach.</summary>
static class ServiceUnavailableUiHelper
{
    public const string NoServerText = "This game plays without a server.\nThe README says how to choose one.";

    /// <summary>The game may also connect by itself yet, as once the built-in server's file is free.</summary>
    public const string RestartText = "If this stays, close the game\nand start it again.";

    static string? Until => TaloranHelper.ServiceUnavailableUntilUtc is { } end
        ? TimeZoneInfo.ConvertTimeFromUtc(end, Clock.Wall.LocalTimeZone).ToString("M/d HH:mm", CultureInfo.InvariantCulture)
        : null;

    public static string GetMaintenanceText() =>
        $"Server maintenance in progress.\nPlease try again {(Until is { } time ? $"after {time}" : "later")}.";

    public static string GetCachedDataText() =>
        $"Server maintenance {(Until is { } time ? $"until {time}" : "in progress")}.\nShowing the last saved rankings.";

    /// <summary>Shows why there is no connection: a maintenance, the account, no server, or else the network.</summary>
    /// <param name="triesByItself">The screen comes back without the player's help.</param>
    public static void ApplyNoConnectionText(StateView view, bool triesByItself = false)
    {
        if (TaloranHelper.IsServiceUnavailable)
            view.Show("", "", GetMaintenanceText());
        else if (TaloranHelper.IsAccountLost)
            view.Show("icon_offline", "Account not found", "The server doesn't know your account.\nOpen the settings and choose Connect.");
        else if (TaloranHelper.HasNoServer)
            view.Show("icon_offline", "No server", NoServerText);
        else
            view.Show("icon_offline", "No connection", TaloranHelper.NeedsRestart ? RestartText
                : triesByItself ? "Check your network.\nThe game keeps trying to connect."
                : "Check your network and try again.");
    }
}
