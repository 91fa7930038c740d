namespace Cellora;

// What phones have. Elsewhere the answers are those of a phone without it.
partial class NativeInterface
{
    public static int GetAndroidAPILevel() => impl.GetAndroidAPILevel();

    public static bool InitPlugin() => impl.InitPlugin();

    public static bool HasSystemFeature(string feature)
    {
        Missing.Check(feature, nameof(NativeInterface));
        return impl.HasSystemFeature(feature);
    }

    public static bool HasCamera() => impl.HasCamera();

    public static bool IsCloudAvailable() => impl.IsCloudAvailable();

    public static bool SupportsAstcTextures(int blockSize) => impl.SupportsAstcTextures(blockSize);

    public static string GetWebViewVersion() => impl.GetWebViewVersion();

    public static bool IsRotationLock() => impl.IsRotationLock();

    /// <summary>Lets the player recommend a page to his friends.</summary>
    public static void MakePlusOneButton(string url, int annotation, int size, int x, int y)
    {
        Missing.Check(url, nameof(NativeInterface));
        impl.MakePlusOneButton(url, annotation, size, x, y);
    }

    public static void RemovePlusOneButton() => impl.RemovePlusOneButton();
}
