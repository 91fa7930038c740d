using System.Globalization;
using System.Text.RegularExpressions;

namespace Cellora.Services;

/// <summary>
/// Lets a developer read along on another machine. The server must have marked the player for it, and a link must say where the
/// receiver is; the link holds for one run. Its own remarks go straight to the console, or they would be sent too.
/// </summary>
static partial class RemoteLogSender
{
    static RemoteLogStream? stream;
    static bool wasLogLocalEnabled;

    static RemoteLogSender() => App.Resetting += () =>
    {
        stream?.Close();
        (stream, wasLogLocalEnabled) = (null, false);
    };

    static bool HasEndpoint => Preferences.Has(RemoteLogKey.IP.GetKey());

    public static void Initialize()
    {
        DeleteData();
        App.Quitting.Add(static _ => CloseClient());
        wasLogLocalEnabled = Profile.IsLogLocal;
        Profile.OnCompleteSetUserLv += OnUserLvChanged;
        if (Device.LaunchAddress != "")
            OnDeepLinkActivated(Device.LaunchAddress);
    }

    public static void OnDeepLinkActivated(string deepLink)
    {
        Log("Opened by a deep link");
        var parameters = ParseQueryString(deepLink.Replace(":///", ":/"));
        var (ip, portText, clientId) = (Value("ip"), Value("port"), Value("uuid"));
        if (ip != "" && clientId != "" && int.TryParse(portText, CultureInfo.InvariantCulture, out var port))
            SaveData(ip, port, clientId);
        else
            Log($"Deep link parameter error: ip={ip}, port={portText}, id={clientId}");

        string Value(string key) => string.Join(',', parameters[key]);
    }

    public static void Log(string message) => Engine.Log.Info($"[RemoteLog Sender] {message}");

    static ILookup<string, string> ParseQueryString(string url) => Parameter().Matches(url)
        .ToLookup(match => match.Groups["key"].Value, match => Uri.UnescapeDataString(match.Groups["value"].Value));

    static void SaveData(string ip, int port, string clientId)
    {
        Preferences.Set(RemoteLogKey.IP.GetKey(), ip);
        Preferences.Set(RemoteLogKey.Port.GetKey(), port);
        Preferences.Set(RemoteLogKey.ClientID.GetKey(), clientId);
        Preferences.Save();
        if (stream == null) // only now: for a listener, the logger looks up who wrote each line
        {
            var opened = stream = new(new LogRequest());
            R7NLogger.OnSendRemoteLog += log => Frames.OnMain(() => opened.Add(log));
        }
        stream.CheckAndProcessPendingLogsIfReady();
    }

    static void DeleteData()
    {
        if (!HasEndpoint)
            return;
        foreach (var key in Enum.GetValues<RemoteLogKey>())
            Preferences.Delete(key.GetKey());
        Preferences.Save();
    }

    static void OnUserLvChanged()
    {
        if (Profile.IsLogLocal && !wasLogLocalEnabled && stream != null)
        {
            Log("IsLogLocal was switched on. Trying to send remote logs.");
            stream.CheckAndProcessPendingLogsIfReady();
        }
        wasLogLocalEnabled = Profile.IsLogLocal;
    }

    static void CloseClient()
    {
        DeleteData();
        stream?.Close();
    }

    [GeneratedRegex(@"(?<key>\w+)=(?<value>[^&#]+)")]
    private static partial Regex Parameter();
}
