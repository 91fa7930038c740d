/*
 * Shows how far a package has come after a level of it is cleared, and asks for the next step.
 * OnWillEnter fills the card from the catalogue's current package and level, starts the praise,
 * reports progress, raises the play count and may start an interstitial. The buttons go through
 * Choose, which stores the answer in the static CloseMessage and then closes with true.
 * OfferBundle reads the play count that OnWillEnter has raised, so it belongs after the card.
 */
using Cellora.Ads;
using Cellora.Flow;
using Cellora.Shop;

namespace Cellora.Play;

/// <summary>
/// The card after a level of a package. Its parameter says whether that was the level's first clear; it closes with true when the
/// player has chosen how to go on.
/// </summary>
[Guarded]
sealed partial class ClearPopupHandler : PraisePopupHandler
{
    public const string Next = "Next";
    public const string Replay = "Replay";

    const int BundleEvery = 10;

    static readonly string[] randomTitle =
        ["AWESOME!", "GREAT!", "AMAZING!", "FANTASTIC!", "WONDERFUL!", "MARVELOUS!", "STUNNING!", "BRILLIANT!"];

    /// <summary>
    /// Runs once, at the first use of the type. The event is static too, so one subscription serves
    /// for all later cards.
    /// </summary>
    static ClearPopupHandler() => App.Resetting += () => CloseMessage = Next;

    public static string CloseMessage { get; private set; } = Next;

    /// <summary>Once the card has closed: every tenth one brings a bundle, if there is one for the player.</summary>
    public static void OfferBundle()
    {
        // GetBuyType is asked only when the count is a multiple of ten and the user is not an edu
        // one. A count of 0 would pass the first test as well.
        if (Director.PlayCount % BundleEvery == 0 && !Profile.IsEduUser
            && BundleBuyPopupHandler.GetBuyType() is var bundle and not BUNDLE_TYPE.NONE)
            PopupManager.Queue("BundleBuyPopup", bundle);
    }

    protected override void OnEnabled()
    {
        SubscribeUntilDisabled(
            () => BlockBannerAnchor.OnBannerChanged += PlaceCard, () => BlockBannerAnchor.OnBannerChanged -= PlaceCard);
        SubscribeUntilDisabled(Screen.Resized, _ => PlaceCard());
        // The two subscriptions tell only of later changes, so the card is placed once for the
        // banner and window as they are now.
        PlaceCard();
    }

    public override void OnWillEnter(object? param)
    {
        var (package, level) = (DataContainer.Data.currentPackage!, DataContainer.Data.currentLevel!);
        // The static value still holds the last card's choice.
        CloseMessage = Next;
        title.Text = randomTitle[Chance.ForLooks.Next(randomTitle.Length)];
        btnNext.Text = level == package.levels[^1] ? "OK" : "Next";
        packageName.Text = package.display;

        var now = 100f * package.ClearCount(-1) / package.levels.Length;
        // ClearCount must already include this clear. With 12 of 30 levels cleared, a first clear
        // runs from 36.7 to 40.0, and a replay stays at 40.0. The parameter must be a bool, as
        // null fails in the cast.
        var before = (bool)param! ? 100f * (package.ClearCount(-1) - 1) / package.levels.Length : now;
        ShowPercent(before);
        praise.Enter("se_clearpopup", title, messageRoot, btnRoot)
            .Insert(Praise.ButtonsAt, Tween.Number(before, now, 1, ShowPercent));

        ReportProgress();
        CrossPromotionManager.Instance?.Show(GetName(), CP_Mode.LINEUP);
        Director.PlayCount++;
        if (AdManager.Instance is { Running: true } ads && Director.GetClearLevelCount >= ads.InterstitialTriggerLevel)
            ads.SkipInterstitial(0);
    }

    public override void OnWillLeave()
    {
        base.OnWillLeave();
        CrossPromotionManager.Instance?.Hide();
    }

    public override void OnEscape()
    {
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        Close(false);
        SceneBridge.ChangeTo(LevelSceneHandler.PageName);
    }

    void OnClickNext() => Choose(Next);

    void OnClickReplay() => Choose(Replay);

    void Choose(string message)
    {
        // Set before closing, so that whoever waits for the close reads this choice and not the
        // default.
        CloseMessage = message;
        Close(true);
    }

    void ShowPercent(float value) =>
        (percent.Text, bar.Value) = (FormattableString.Invariant($"{value:F1}%"), value / 100);
}
