using System.Globalization;

namespace Cellora.Account;

/// <summary>What the team and ranking screens say while the servers are under maintenance or out of reach.</summary>
static class ServiceUnavailableUiHelper
{
    static string? Until => TaloranHelper.ServiceUnavailableUntilUtc is { } end
        ? TimeZoneInfo.ConvertTimeFromUtc(end, Clock.Wall.LocalTimeZone).ToString("M/d HH:mm", CultureInfo.InvariantCulture)
        : null;

    public static string GetMaintenanceText() =>
        $"Server maintenance in progress.\nPlease try again {(Until is { } time ? $"after {time}" : "later")}.";

    public static string GetCachedDataText() =>
        $"Server maintenance {(Until is { } time ? $"until {time}" : "in progress")}.\nShowing the last saved rankings.";

    /// <summary>Shows why there is no connection: a maintenance, or else the network.</summary>
    /// <param name="triesByItself">The screen comes back without the player's help.</param>
    public static void ApplyNoConnectionText(StateView view, bool triesByItself = false)
    {
        if (TaloranHelper.IsServiceUnavailable)
            view.Show("", "", GetMaintenanceText());
        else if (TaloranHelper.IsAccountLost)
            view.Show("icon_offline", "Account not found", "The server doesn't know your account.\nOpen the settings and choose Connect.");
        else
            view.Show("icon_offline", "No connection", TaloranHelper.NeedsRestart
                ? "Check your network, then close the game\nand start it again."
                : triesByItself ? "Check your network.\nThe game keeps trying to connect."
                : "Check your network and try again.");
    }
}
