namespace Cellora;

/// <summary>Sits on the upper right corner of what it is added to: coral for news, amber for how many are left.</summary>
sealed class Badge : Pill
{
    const float RingWidth = 3;

    static readonly Color ring = Color.Hex("#0E313D");

    public Badge(string text = "!", bool isAmber = false)
        : base(text, isAmber ? Palette.Amber : Palette.Coral, isAmber ? Palette.Slate : Color.White) =>
        (Anchor, Pivot, Offset) = (Anchor.TopRight, new(1, 0.5f), new(2, -6));

    protected override void Draw(Painter painter)
    {
        new Surface(ring, Height).Draw(painter, Rect.Grow(RingWidth));
        base.Draw(painter);
    }
}
