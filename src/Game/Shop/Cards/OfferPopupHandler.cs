namespace Cellora.Shop;

/// <summary>
/// The card of bundles and season offers: a window, the goods, the time left and the price, below an undimmed coin counter.
/// </summary>
abstract class OfferPopupHandler : PopupHandler
{
    /// <summary>In a lower window the card would reach the counter.</summary>
    const float RoomForTallCard = 1100;
    const float LowWindow = 224;
    public const string Ended = "This offer has ended.";

    protected PopupFrame frame = null!;
    protected OfferWindow window = null!;
    protected Field timerBg = null!;
    protected Label timer = null!;
    protected PriceButton buy = null!;
    protected CoinUIControl coinUI = null!;

    float fittedHeight;

    protected virtual float WindowHeight => frame.Height < RoomForTallCard ? LowWindow : OfferWindow.Tall;

    /// <summary>What stands between the window and the time left.</summary>
    protected abstract Element Goods();

    protected override SceneObject Layout() => frame = new PopupFrame(width: OfferCard.Wide)
    {
        Closed = OnClickClose,
        Body =
        {
            (window = new OfferWindow("coins_3")),
            Goods(),
            (timerBg = new Field
            {
                Padding = new(20, 0, 24, 0), Active = false,
                With =
                {
                    new Icon("icon_clock", 36, Palette.Umber),
                    new Label("Ends in", Fonts.Body) { Grows = true, Align = Align.Left, Color = Palette.Umber },
                    (timer = new Label("", Fonts.Name) { Color = Palette.Slate }),
                },
            }),
            (buy = new PriceButton(ButtonLook.Amber) { Size = OfferCard.ButtonSize, Active = false }),
        },
    };

    protected override void OnCreated()
    {
        coinUI = CoinBars.CreatePopupCoinUI(Owner)!;
        coinUI.DeActiveBtn();
    }

    protected override void OnFrame()
    {
        if (frame.Height != fittedHeight)
            (fittedHeight, window.Height) = (frame.Height, WindowHeight);
    }

    /// <summary>It doesn't wait for flying coins: they are in the wallet already.</summary>
    public override void OnEscape()
    {
        CustomJxSoundHelper.Play(frame.CloseButton.Sound ?? SoundButton.ClickSound);
        Close();
    }

    protected virtual void OnClickClose() => Close();

    /// <summary>For an offer that has ended on the screen. What the store is selling by then is still sold.</summary>
    protected void CloseAsEnded()
    {
        if (!PurchaseWrapper.IsPurchaseInFlight)
            Toast.Show(Ended);
        Close();
    }
}
