using Cellora.Analytics;

namespace Cellora.CloudSave;

[Guarded]
static class MultiPlatformUtility
{
    /// <summary>A build without online extras offers no cloud save.</summary>
    public static bool IsDataSyncSupported() => FirebaseInitializer.Type == FirebaseType.Implemented;
}
