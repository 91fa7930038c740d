namespace Cellora;

/// <summary>Where a build is sold.</summary>
enum StoreType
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
