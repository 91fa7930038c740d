using System.Collections;
using Cellora.Flow;
using Cellora.Shop;
using Cellora.Store;

namespace Cellora.Settings;

/// <summary>Hints are paid with coins: those that a wallet still holds as items are exchanged here, without a way out.</summary>
[Guarded]
sealed partial class MigratePopupHandler : PopupHandler
{
    const float FlightSeconds = 2;

    CoinUIControl coinUi = null!;
    int hintCount;
    bool onAnimation;

    static MigratePopupHandler() => App.Resetting += static () => CoinCount = 0;

    /// <summary>What the player gets, for the popup that follows this one.</summary>
    public static int CoinCount { get; private set; }

    protected override void OnCreated()
    {
        coinUi = CoinBars.CreatePopupCoinUI(Owner)!;
        coinUi.DeActiveBtn();
    }

    public override void OnWillEnter(object? param)
    {
        (onAnimation, hintCount, CoinCount) = (false, Wallet.GetItemCount(ItemIds.Hint), Director.GET_MIGCOUNT);
        txtHintCount.Text = Digits.Group(hintCount);
        txtCoinCount.Text = Digits.Group(CoinCount);
    }

    public override void OnEscape() => OnClickOK();

    void OnClickOK()
    {
        if (onAnimation)
            return;
        (onAnimation, ok.Interactable) = (true, false);
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        Run(CoFlyAnimation());
    }

    IEnumerator CoFlyAnimation()
    {
        coinUi.RunParticle(-1.5f, txtCoinCount.WorldPosition, 5, 0.1f, inverse: true);
        yield return Wait.Seconds(FlightSeconds);
        Exchange();
        Close();
    }

    /// <summary>A cloud save may have changed the wallet meanwhile: only what is taken out of it is paid for.</summary>
    void Exchange()
    {
        var hints = Math.Min(hintCount, Wallet.GetItemCount(ItemIds.Hint));
        CoinCount = hints > 0 && Wallet.Use(ItemIds.Hint, hints, "migration_reduce_hint") ? Director.CoinsForHints(hints) : 0;
        if (CoinCount > 0)
            Wallet.Gain(ItemIds.Coin, CoinCount, "migration", beforeTelling: static () => Wallet.Save());
    }
}
