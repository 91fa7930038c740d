/*
 * Clicks one spot of the title page twice in a row and checks that a single popup results.
 */
using Cellora.Shop;

namespace Cellora.Game.Tests;

public sealed class DoubleClickTests : TitleTest
{
    [Theory]
    [InlineData("Shop")]
    [InlineData("coinBar")]
    [InlineData("Offer")]
    public void A_double_click_on_the_title_page_opens_one_popup(string button)
    {
        this.StartForTitle(12, 23);
        this.OpenTitle();
        CloseAll();
        // Read once, so the second click hits the same point even if a popup covers the button.
        var place = Sight.PointOf(button);
        Click(place);
        Click(place);
        Pass(1);
        Assert.True(PopupManager.CurrentPopup is StorePopupHandler or OfferPopupHandler);
        PressEscape();
        Pass(1);
        Assert.Null(PopupManager.CurrentPopup);
    }
}
