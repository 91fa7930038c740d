namespace Cellora.Services;

/// <summary>The systems, as the catalogues of bundles name them.</summary>
static class Literals
{
    public const string Android = "Android";
    public const string IPhonePlayer = "IPhonePlayer";
    public const string OSXPlayer = "OSXPlayer";
    public const string WindowsPlayer = "WindowsPlayer";
    public const string WSAPlayer = "WSAPlayer";
    public const string LinuxPlayer = "LinuxPlayer";

    /// <summary>Where the bundles of a system lie, among the resources as well as in the cloud.</summary>
    public static string FolderOf(string platformString) => "AssetBundle/" + platformString switch
    {
        Android or WSAPlayer => platformString,
        IPhonePlayer => "iOS",
        OSXPlayer => "StandaloneOSX",
        WindowsPlayer => "StandaloneWindows64",
        LinuxPlayer => "StandaloneLinux64",
        _ => throw new ArgumentOutOfRangeException(nameof(platformString), $"platformString={platformString}"),
    };
}
