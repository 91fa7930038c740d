namespace Cellora.Flow;

/// <summary>
/// Cells that drift up behind the title page, or the season's motif while its theme is on. The player may switch them off.
/// </summary>
sealed class TitleDrift : Element
{
    public TitleDrift() : base("drift")
    {
        Anchor = Anchor.Fill;
        var bubbles = new CanvasBubbles
        {
            bubbleSprite = Picture, count = 7, minSize = 64, maxSize = 150, minSpeed = 6, maxSpeed = 12, maxAlpha = 0.1f, drift = 3,
        };
        var cells = new Element("cells") { Anchor = Anchor.Fill, With = { new ThemeWatch(bubbles), bubbles } };
        Add(cells);
        Add(new BgAnimationOption { hideTargets = [cells] });
    }

    static string Picture => ISeason.Theme.Motif ?? "cell_outline";

    sealed class ThemeWatch(CanvasBubbles bubbles) : Component
    {
        protected override void OnFrame() => bubbles.bubbleSprite = Picture;
    }
}
