namespace Cellora;

/// <summary>
/// How far something has come: petrol and thin on cream, amber on the night. The numbers belong beside it, in words.
/// </summary>
sealed class ProgressBar : Element
{
    const float OnCream = 12;
    const float OnDark = 16;

    static readonly Color darkTrack = Color.Hex("#2A5663");

    public ProgressBar() => Height = OnDark;

    /// <summary>From 0 to 1. Nothing of nothing, which is no number, counts as 0.</summary>
    public float Value
    {
        get;
        set => field = float.IsNaN(value) ? 0 : Math.Clamp(value, 0, 1);
    }

    /// <summary>In place of the usual colour: amber on cream says that a reward waits.</summary>
    public Color? BarColor { get; set; }

    protected override void Draw(Painter painter)
    {
        var isOnCream = Surface.IsCreamBelow(this);
        var track = Rect.Around(Rect.Center, new(Width, isOnCream ? Height * OnCream / OnDark : Height));
        new Surface(isOnCream ? Palette.Sand : darkTrack, Height).Draw(painter, track);
        if (Value > 0)
            new Surface(BarColor ?? (isOnCream ? Palette.Lagoon : Palette.Amber), Height)
                .Draw(painter, track with { Width = Math.Max(Width * Value, track.Height) });
    }
}
