using Cellora.Analytics;

namespace Cellora.CloudSave;

/// <summary>Whether this build can carry the progress to other devices.</summary>
[Guarded]
static class MultiPlatformUtility
{
    /// <summary>A build without online extras offers no cloud save.</summary>
    public static bool IsDataSyncSupported() => FirebaseInitializer.Type == FirebaseType.Implemented;
}
