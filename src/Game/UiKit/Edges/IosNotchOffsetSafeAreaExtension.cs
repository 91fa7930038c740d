namespace Cellora;

/// <summary>Moves the upper and the lower edge of the area on phones with a notch, whose own margins are generous.</summary>
[Guarded(GuardFamily.Utility)]
sealed class IosNotchOffsetSafeAreaExtension : AbstractSafeAreaExtension
{
    // Parts of the screen's height; upwards is positive.
    public float topRatioOffset { get; set; }
    public float bottomRatioOffset { get; set; }

    /// <summary>To try a layout: moves them on any device.</summary>
    public bool fakeDevice { get; set; }

    public static bool IsNotchDevice() => OperatingSystem.IsIOS() && Screen.SafeArea.Size != Screen.Size;

    public override void ChangeSafeAreaInRatio(ref Rect area)
    {
        if (fakeDevice || IsNotchDevice())
            area = area with { Y = area.Y + bottomRatioOffset, Height = area.Height + topRatioOffset - bottomRatioOffset };
    }
}
