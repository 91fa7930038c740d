using System.Web;

namespace Cellora.Services;

/// <summary>Reads the link with which the game was started. Anybody can write one: what it says is no more than a wish.</summary>
[Guarded(GuardFamily.Platform)]
static class DeepLinkReceiver
{
    static string? host;
    static Dictionary<string, string>? urlParamDict;

    /// <summary>A broken link is told once, not to everybody who asks.</summary>
    static string? lastRead;

    static DeepLinkReceiver() => App.Resetting += () => (host, urlParamDict, lastRead) = (null, null, null);

    /// <summary>Nothing unless a link to this game has started it.</summary>
    public static string? Host
    {
        get
        {
            SetHostAndUrlParamDict();
            return host;
        }
    }

    /// <summary>The values of a name that comes twice are joined by a comma.</summary>
    public static IReadOnlyDictionary<string, string>? UrlParamDict
    {
        get
        {
            SetHostAndUrlParamDict();
            return urlParamDict;
        }
    }

    /// <summary>True when a sound link has started the game; the handler has got its host and parameters then.</summary>
    public static bool CallIfActivated(Action<string, IReadOnlyDictionary<string, string>>? onDeepLink)
    {
        if (Host is not { } linkHost || UrlParamDict is not { } parameters)
            return false;

        R7NLogger.Log("DeepLinkReceiver.OnDeepLinkActivated passed");
        onDeepLink?.Invoke(linkHost, parameters);
        return true;
    }

    static void SetHostAndUrlParamDict()
    {
        var link = Device.LaunchAddress;
        if (urlParamDict != null || link == lastRead)
            return;

        lastRead = link;
        if (!link.StartsWith(DeepLinkConstant.CurrentAppUrl, StringComparison.OrdinalIgnoreCase))
            return;
        if (!Uri.TryCreate(link, UriKind.Absolute, out var uri))
        {
            Log.Error("The link that started the game is ignored: it is no address.");
            return;
        }

        host = uri.Host;
        var query = HttpUtility.ParseQueryString(uri.Query);
        if (query.AllKeys.Contains(null))
            Log.Error("The link that started the game is ignored: each of its parameters must read name=value.");
        else
            urlParamDict = query.AllKeys.ToDictionary(name => name!, name => query[name]!);
    }
}
