namespace Cellora.Services;

static class LocalVersionGetter
{
    /// <summary>The version that is installed.</summary>
    public static R7NVersion Get() => new(NativeInterface.GetBundleVersion(), NativeInterface.GetBundleVersionCode());
}
