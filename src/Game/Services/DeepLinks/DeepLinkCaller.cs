using Cellora.Net;

namespace Cellora.Services;

/// <summary>Follows links to our other games.</summary>
[Guarded(GuardFamily.Platform)]
static class DeepLinkCaller
{
    /// <summary>Starts another of our games, if the system knows it.</summary>
    public static void OpenApp(string appname, IEnumerable<KeyValuePair<string, string>> args)
    {
        if (!Uri.CheckSchemeName(appname)) // a colon in it would make a link to any program
            throw new ArgumentException($"'{appname}' is not the name of a game.", nameof(appname));

        var link = new Uri($"{DeepLinkConstant.GetAppUrl(appname)}/?{UrlEscape.Form(args)}");
        R7NLogger.Log($"DeepLinkCaller.OpenApp {link.AbsoluteUri}");
        Device.OpenOwnAddress(link);
    }
}
