/*
 * Queues the Valentine popup that is due and closes at once, except on the first visit, when it
 * stays to explain the packs. DuePopup picks the popup by the name of the next sale item, and the
 * preference under SeenKey remembers the visit.
 */
using Cellora.Flow;

namespace Cellora.Shop;

/// <summary>Leads to the Valentine offer that is due. Only the first time does it stay, to tell how the packs work.</summary>
[Guarded]
sealed class VTConduitPopupHandler : PopupHandler
{
    const string SeenKey = "firstwatchVTC";

    PopupFrame frame = null!;

    /// <summary>
    /// Null means that nothing is queued. An item such as "vtserial_plus2020" leads to
    /// VTSerialPopup.
    /// </summary>
    static string? DuePopup => Profile.IsEduUser || !Director.IsValentineSalePeriod ? null : Director.GetNextSaleItem() switch
    {
        { } item when item.Contains("vtserial") => "VTSerialPopup",
        { } item when item.Contains("vtone") => "VTBestDealPopup",
        _ => null,
    };

    protected override SceneObject Layout() => frame = new PopupFrame("Season packs", OfferCard.Wide)
    {
        Closed = Close, CloseButton = { Sound = null },
        Body =
        {
            Spacing = 24,
            With =
            {
                new OfferWindow("gift_closed", 224) { Ground = ISeason.Running.Top, Motif = ISeason.Running.Motif },
                new Label("Each pack unlocks a larger one.\nThe best deal comes last.", Fonts.Body) { Color = Palette.Slate },
                new HexButton(ButtonLook.Amber, "OK") { Size = OfferCard.ButtonSize, Clicked = Close },
            },
        },
    };

    public override void OnWillEnter(object? param)
    {
        if (DuePopup is { } popup)
            PopupManager.Queue(popup);
        // The key is set on entering, not on OK, so the explanation counts as seen however the
        // popup is left.
        frame.Active = Preferences.GetInt(SeenKey) == 0;
        if (frame.Active)
            Saved.Set(SeenKey, 1);
        else
            Close();
    }

    public override void OnEscape() => Close();
}
