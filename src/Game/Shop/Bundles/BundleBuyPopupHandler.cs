using System.Collections;
using Cellora.Flow;

namespace Cellora.Shop;

/// <summary>Sells one bundle. Its parameter is the <see cref="BUNDLE_TYPE"/>.</summary>
[Guarded]
sealed partial class BundleBuyPopupHandler : OfferPopupHandler
{
    public const string Name = "BundleBuyPopup";

    const float SuccessSeconds = 2;

    BUNDLE_TYPE type = BUNDLE_TYPE.NONE;

    /// <summary>It is bought, and its coins are flying.</summary>
    bool onAnimation;

    static BundleBuyPopupHandler() => App.Resetting += static () => onPurchase = null;

    /// <summary>
    /// Time to renew the badges: true after a purchase and after the weekend, and false whenever the popup closes.
    /// </summary>
    public static event Action<bool>? onPurchase;

    /// <summary>The game may run on into Monday with the popup or a badge on the screen.</summary>
    bool IsOver => Bundle.IsWeekend(type) && !Director.IsDayWeekend;

    /// <summary>What was on offer is no longer, and nobody has bought it.</summary>
    public static void TellOfEnd() => onPurchase.Raise(true);

    public override void OnWillEnter(object? param)
    {
        (type, onAnimation) = ((BUNDLE_TYPE)param!, false);
        var bundle = Bundle.Of(type) ?? throw new ArgumentException($"{type} is no bundle.");
        (frame.Title, window.Picture, worth.Text) = (bundle.Title, bundle.Picture, bundle.Worth);
        txtNextCoin.Text = Coins(bundle.NextCoin);
        txtPrevCoin.Show(Coins(bundle.PrevCoin));
        timerBg.Active = Bundle.IsWeekend(type);
        tag.Text = Bundle.IsWeekend(type) ? "Limited" : "Only once";
        buy.ShowPriceOf(bundle.ItemId);
        buy.Active = buy.Interactable = true;
        Run(CoCloseAfterWeekend());
    }

    public override void OnWillLeave()
    {
        if (onAnimation)
            onPurchase.Raise(true);
        onAnimation = false;
        onPurchase.Raise(false);
    }

    protected override void OnClickClose()
    {
        if (!onAnimation)
            Close();
    }

    async Task OnClickPurchase()
    {
        if (IsOver && !onAnimation)
        {
            CloseAsEnded();
            return;
        }
        var isSoldOut = !Bundle.IsWeekend(type) && !CanBuy(type);
        if (!onAnimation && !isSoldOut && Bundle.Of(type) is { } bundle)
            await BuyBundle(bundle);
    }

    async Task BuyBundle(Bundle bundle)
    {
        if (!await StoreHelper.Purchase(bundle.ItemId))
            return;
        StoreHelper.LogPurchase(bundle.ItemId, bundle.LogPlace);
        if (PopupManager.GetOpenedPopups.Contains(this))
            Run(CoSuccessBuy());
        else
            onPurchase.Raise(true);
    }

    IEnumerator CoCloseAfterWeekend()
    {
        while (!IsOver)
            yield return Wait.Seconds(1);
        if (!onAnimation)
            CloseAsEnded();
    }

    IEnumerator CoSuccessBuy()
    {
        (onAnimation, buy.Interactable) = (true, false);
        coinUI.RunParticle(-1.5f, window.Pile.WorldPosition, 5, 0.1f, inverse: true);
        yield return Wait.Seconds(SuccessSeconds);
        Close();
    }

    static string Coins(int amount) => FormattableString.Invariant($"{amount:N0} Coins");
}
