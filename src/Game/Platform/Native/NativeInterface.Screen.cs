using System.Numerics;

namespace Cellora;

// The screen, in pixels.
partial class NativeInterface
{
    const float SmallestTabletInInches = 6;

    static DisplayMetrics? displayMetrics;

    public static float ScreenDPI => Metrics?.YDpi ?? Device.Dpi;

    /// <summary>A phone's display stays the same. That of a desktop changes with the window's place.</summary>
    static DisplayMetrics? Metrics => displayMetrics ??= Impl.GetDisplayMetrics();

    /// <summary>What the game can draw on.</summary>
    public static Vector2 GetContentSize() => Impl.GetContentSize();

    public static Vector2 GetDeviceSize() => Impl.GetDeviceSize();

    /// <summary>A desktop's window is shaped like a phone, and has its layout.</summary>
    public static bool IsTablet() => Metrics?.DiagonalInInches >= SmallestTabletInInches;

    /// <summary>The player can't make the window smaller.</summary>
    public static void SetPreferredMinViewSize(float width, float height) => Impl.SetPreferredMinViewSize(width, height);
}
