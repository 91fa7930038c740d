namespace Cellora;

/// <summary>Shows one percentage on a slider, a filled picture, the kit's bar, or several of them.</summary>
sealed class CanvasPercentProgress : Component
{
    public Slider? Slider { get; set; }
    public Image? Fill { get; set; }
    public ProgressBar? Bar { get; set; }

    /// <summary>From 0 to 100.</summary>
    public float Percent
    {
        get => (Slider?.Part ?? Fill?.Fill ?? Bar?.Value ?? 0) * 100;
        set
        {
            var part = float.IsNaN(value) ? 0 : Math.Clamp(value / 100, 0, 1);
            Slider?.Part = part;
            Fill?.Fill = part;
            Bar?.Value = part;
        }
    }
}
