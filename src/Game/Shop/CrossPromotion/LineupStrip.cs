namespace Cellora.Shop;

/// <summary>The measures of the line-up. From five apps on it scrolls, and a part of the fifth shows that it does.</summary>
readonly record struct LineupStrip(float ViewWidth, float CanvasHeight, int Count)
{
    const float StandardAspect = 640f / 1136;
    const int ScrollsFrom = 5;

    public float Icon => 0.175f * (ViewWidth / CanvasHeight < StandardAspect ? CanvasHeight * StandardAspect : ViewWidth);

    public float Width => Count < ScrollsFrom ? ViewWidth : (ViewWidth - 4.25f * Icon) / ScrollsFrom * (Count + 1) + Icon * Count;

    /// <summary>A strip that moves further in one frame is scrolling.</summary>
    public int ScrollSensitivity => (int)(ViewWidth * 0.005f);

    /// <summary>From the strip's left end.</summary>
    public float MiddleOf(int index) => (Width - Count * Icon) / (Count + 1) * (index + 1) + Icon * (index + 0.5f);
}
