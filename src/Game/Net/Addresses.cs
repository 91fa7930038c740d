namespace Cellora.Net;

/// <summary>
/// Turns the address settings into addresses that are safe to call. The empty address means that a service is off.
/// </summary>
static class Addresses
{
    /// <summary>Stands in a setting for the game's own server.</summary>
    public const string ServerMark = "{server}";

    /// <summary>In place of the server's address: play without one.</summary>
    public const string Off = "off";

    /// <summary>Below the player's folder: where the built-in server keeps its data, and the game its credentials for it.</summary>
    public const string BuiltInFolder = "server";

    static readonly HashSet<string> refused = [];

    static Addresses() => App.Resetting += () =>
    {
        (Server, IsServerBuiltIn) = ("", false);
        refused.Clear();
    };

    /// <summary>Empty without a server.</summary>
    public static string Server { get; private set; } = "";

    public static bool IsServerOnThisComputer => Server != "" && new Uri(Server).IsLoopback;

    /// <summary>The server runs inside this game. What it keeps is on this computer only, and so no backup.</summary>
    public static bool IsServerBuiltIn { get; private set; }

    public static void UseServer(string? address, bool isBuiltIn = false)
    {
        IsServerBuiltIn = isBuiltIn;
        Server = address == Off ? "" : Of(address);
        Device.HasLocalServer = IsServerOnThisComputer;
    }

    /// <summary>
    /// Every address setting passes here. The answer has no slash at its end, so that a path can follow. It is empty when the
    /// setting is, when the server that it names is off, and when others could listen in: only this computer is called without
    /// encryption.
    /// </summary>
    /// <param name="mayBePlain">For the few tester's services that know no encryption.</param>
    public static string Of(string? setting, bool mayBePlain = false)
    {
        if (string.IsNullOrWhiteSpace(setting) || (Server == "" && setting.Contains(ServerMark, StringComparison.Ordinal)))
            return "";

        var address = setting.Trim().Replace(ServerMark, Server, StringComparison.Ordinal).TrimEnd('/');
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && IsSafe(uri, mayBePlain))
            return address;

        if (refused.Add(address))
            Log.Warning($"'{address}' is not called: only this computer is, without https:// or wss://.");
        return "";
    }

    /// <summary>Also for where an answer leads. From any thread.</summary>
    public static bool IsSafe(Uri address, bool mayBePlain) =>
        address.Scheme is "https" or "wss" || (address.Scheme is "http" or "ws" && (address.IsLoopback || mayBePlain));

    /// <summary>The same with a path behind it; still empty when the service is off.</summary>
    public static string Of(string? setting, string path) => Of(setting) is { Length: > 0 } address ? address + path : "";

    /// <summary>For a service that is told who plays: it is off, too, as long as it may not know that.</summary>
    public static string OfPersonal(string? setting, string path = "") =>
        Of(setting, path) is var address && MayNamePlayer(address) ? address : "";

    /// <summary>
    /// No id of the player's leaves the game before the terms are settled, in any country. Another server on this computer
    /// may be a tunnel, so only the built-in one counts as inside.
    /// </summary>
    public static bool MayNamePlayer(string address) =>
        Platform.IsTOSSettled
        || (IsServerBuiltIn && Server != "" && $"{address}/".StartsWith($"{Server}/", StringComparison.Ordinal));
}
