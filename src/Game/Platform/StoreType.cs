namespace Cellora;

/// <summary>Where a build is sold.</summary>
public enum StoreType
{
    None,
    AppleStore,
    GoogleStore,
    AmazonStore,
    MacAppStore,
    WindowsStore,
    WindowsStandAlone,
    LinuxStandAlone,
}
