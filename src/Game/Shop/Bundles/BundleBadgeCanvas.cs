namespace Cellora.Shop;

/// <summary>A bundle as a row of a list.</summary>
sealed class BundleBadgeCanvas : BundleBadge
{
    public const float Tall = 152;

    readonly OfferWindow window = new("coins_3") { Size = new(164, 120) };
    readonly Pill timerBg = new("", Palette.Linen, Palette.Umber, "icon_clock");

    public BundleBadgeCanvas()
    {
        (Height, Body.Padding, Body.Spacing) = (Tall, new(16, 0, 24, 0), 20);
        Body.Add(window);
        Body.Add(new Column { Grows = true, Spacing = 8, With = { txtBundleName, timerBg } });
        Body.Add(new HexButton(ButtonLook.Petrol, "icon_next", 76) { Clicked = OnClickBuy });
        timerBg.Add(new WeekendCountdown(timerBg.Label));
    }

    protected override Image Pile => window.Pile;

    protected override Element TimerBg => timerBg;

    /// <summary>Shows the first bundle on offer; without one it hides.</summary>
    public void ShowFirstOffer() => SetType(BundleBadgeUI.GetBadgeList is [var first, ..] ? first : BUNDLE_TYPE.NONE);

    /// <summary>The shorter one would read like a package among the others.</summary>
    protected override string NameOf(Bundle bundle) => bundle.Title;
}
