namespace Cellora.Services;

/// <summary>How links to our games begin: "cellora-deeplink://" for this one.</summary>
static class DeepLinkConstant
{
    /// <summary>The name by which links know this game.</summary>
    public static string RepoId => PlatformContext.AppID;

    public static string CurrentAppUrl => GetAppUrl(RepoId);

    public static string GetAppUrl(string appname) => appname + "-deeplink://";
}
