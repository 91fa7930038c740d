namespace Cellora;

// What phones have. Elsewhere the answers are those of a phone without it.
partial class NativeInterface
{
    public static int GetAndroidAPILevel() => Impl.GetAndroidAPILevel();

    public static bool InitPlugin() => Impl.InitPlugin();

    public static bool HasSystemFeature(string feature)
    {
        Missing.Check(feature, nameof(NativeInterface));
        return Impl.HasSystemFeature(feature);
    }

    public static bool HasCamera() => Impl.HasCamera();

    public static bool IsCloudAvailable() => Impl.IsCloudAvailable();

    public static bool SupportsAstcTextures(int blockSize) => Impl.SupportsAstcTextures(blockSize);

    public static string GetWebViewVersion() => Impl.GetWebViewVersion();

    public static bool IsRotationLock() => Impl.IsRotationLock();

    /// <summary>Lets the player recommend a page to his friends.</summary>
    public static void MakePlusOneButton(string url, int annotation, int size, int x, int y)
    {
        Missing.Check(url, nameof(NativeInterface));
        Impl.MakePlusOneButton(url, annotation, size, x, y);
    }

    public static void RemovePlusOneButton() => Impl.RemovePlusOneButton();
}
