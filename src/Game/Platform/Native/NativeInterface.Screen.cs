using System.Numerics;

namespace Cellora;

// The screen, in pixels.
partial class NativeInterface
{
    /// <summary>What the game can draw on.</summary>
    public static Vector2 GetContentSize() => Screen.Size;

    /// <summary>The window is all that the game knows of the device.</summary>
    public static Vector2 GetDeviceSize() => Screen.Size;

    public static float ScreenDPI => Device.Dpi;

    /// <summary>The player can't make the window smaller.</summary>
    public static void SetPreferredMinViewSize(float width, float height) => impl.SetPreferredMinViewSize(width, height);

    /// <summary>A desktop's window is shaped like a phone, and has its layout.</summary>
    public static bool IsTablet() => false;
}
