/*
 * A tile that shows a pack's picture, coins and price, and hands itself to the given handler when
 * its button is clicked. The constructor leaves the amount empty, so ShowItem must run before the
 * tile says anything about its item. The id passed to the base class becomes Name, by which
 * ShowItem finds the item.
 */
using Cellora.Store;

namespace Cellora.Shop;

/// <summary>A pack of coins, named like its item in the catalogue, which says what it holds and costs.</summary>
sealed class CoinPackTile : Element
{
    const float Tall = 256;

    readonly Label amount;
    readonly PriceButton buy;

    public CoinPackTile(string id, string picture, string tag, Func<CoinPackTile, Task> clicked) : base(id)
    {
        Height = Tall;
        Add(new Panel
        {
            Anchor = Anchor.Fill, Surface = Surface.Row, Padding = new(12, 18, 12, 20), Spacing = 2, Align = Align.Bottom,
            With =
            {
                (Pile = new Icon(picture, 100)),
                (amount = new Label("", Fonts.Title) { Color = Palette.Slate }),
                new Element { Height = 2 },
                (buy = new PriceButton(ButtonLook.Petrol)
                {
                    Size = PriceButton.Small, Font = Fonts.Name, ClickedAsync = () => clicked(this),
                }),
            },
        });
        // The badge is centred on the tile's top edge, so half of it reaches above; an empty tag
        // hides it.
        Add(new Badge(tag, isAmber: true) { Anchor = Anchor.Top, Pivot = new(0.5f), Offset = default, Active = tag.Length > 0 });
    }

    public Image Pile { get; }

    public ButtonLook Look
    {
        get => buy.Look;
        set => buy.Look = value;
    }

    public void ShowItem()
    {
        // An item that the catalogue lacks leaves the amount blank instead of showing 0.
        amount.Text = StoreHelper.FindItem(Name) is { } item ? Digits.Group(item.CountOf(ItemIds.Coin)) : "";
        buy.ShowPriceOf(Name);
    }
}
