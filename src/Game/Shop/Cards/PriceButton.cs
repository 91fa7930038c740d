using System.Numerics;
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>A button that says what an item costs. Where room is short, a practice price stands on two lines.</summary>
sealed class PriceButton : HexButton
{
    const float RoomForOneLine = 280;

    /// <summary>On a tile or in a row.</summary>
    public static readonly Vector2 Small = new(152, 68);

    public PriceButton(ButtonLook look) : base(look, "") => (Name, IsSerious) = ("buy", true);

    /// <summary>The catalogue's id. An item that it doesn't have leaves the button empty.</summary>
    public void ShowPriceOf(string? itemId)
    {
        var price = itemId is null ? null : StorePopupHandler.GetItemPrice(itemId);
        (Text, Caption) = price == PracticeStore.PriceText && Width < RoomForOneLine ? ("Free", "practice") : (price ?? "", "");
    }
}
