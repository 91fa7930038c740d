using System.Numerics;

namespace Cellora.Shop;

/// <summary>The measures that all offers share: a popup frame with a window, what is offered, and one amber button.</summary>
static class OfferCard
{
    public const float Wide = 544;

    public static readonly Vector2 ButtonSize = new(OfferWindow.Wide, 96);

    /// <summary>The amount on offer, behind a coin.</summary>
    public static Row Amount(out Label number) => new()
    {
        Spacing = 16, Align = Align.Center,
        With = { new Icon("coin", 56), (number = new Label("", Fonts.Headline) { Color = Palette.Slate }) },
    };

    /// <summary>For what can be earned as well as bought.</summary>
    public static Field MissingStars(out Label number) => new()
    {
        new Label("Stars still missing", Fonts.Body) { Grows = true, Align = Align.Left, Color = Palette.Umber },
        new Icon("star", 36),
        (number = new Label("", Fonts.Name) { Color = Palette.Slate }),
    };
}
