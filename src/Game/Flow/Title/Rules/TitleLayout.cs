namespace Cellora.Flow;

/// <summary>
/// Where things stand on the title page, in canvas units. The buttons keep their size and the picture takes what is left.
/// </summary>
/// <param name="Height">Of the canvas.</param>
/// <param name="Banner">What is kept free at its bottom.</param>
readonly record struct TitleLayout(float Height, float Banner)
{
    // Above the foot of the bottom block.
    public const float MenuLine = 92;
    public const float ModesBottom = 161;
    const float ModesTop = 389;

    const float RowReach = 216;

    /// <summary>The share of a tall window's extra height by which the bottom block follows its lower edge.</summary>
    const float TallFollow = 0.33f;
    const float LowHeight = 1100;

    /// <summary>With less above the bottom block, the side buttons don't fit below the word mark.</summary>
    const float RoomBelowWordmark = 1010;

    /// <summary>A larger one would touch the buttons beside it.</summary>
    const float LargestPicture = 376;
    const float PictureMargin = 32;

    /// <summary>The foot of the block of buttons, above the window's lower edge.</summary>
    public float BottomBlock => (1 - TallFollow) * (Height - Screen.Reference.Y) / 2 + Banner;

    public float WordmarkScale => IsLow ? 0.66f : 0.84f;

    // The lines are middles, counted from the top.
    public float WordmarkLine => IsLow ? 174 : 219;

    public float PictureLine => (PictureTop + PictureBottom) / 2;

    /// <summary>The first button of either side. Three of them stand beside the picture.</summary>
    public float SideLine => IsLow ? 178 : PictureLine - LinkPitch - 8;

    public float LinkPitch => IsLow ? 104 : 112;

    public float PictureSize => Math.Clamp(PictureBottom - PictureTop, 0, LargestPicture);

    bool IsLow => Height < LowHeight || Height - BottomBlock < RoomBelowWordmark;

    float Gap => IsLow ? PictureMargin / 2 : PictureMargin;

    float PictureTop => WordmarkLine + 62 * WordmarkScale + Gap;

    float PictureBottom => Height - BottomBlock - ModesTop - Gap;

    /// <summary>The menu's buttons from left to right, counted from the middle.</summary>
    public static float[] BottomRow(bool isLowMemory) =>
        Array.ConvertAll<float, float>(isLowMemory ? [1 / 6f, 5 / 6f] : [0, 1 / 3f, 2 / 3f, 1],
            static share => MathF.Round(float.Lerp(-RowReach, RowReach, share)));
}
