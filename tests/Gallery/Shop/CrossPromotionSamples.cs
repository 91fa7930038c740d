using Cellora.Shop;

namespace Cellora.Gallery;

static class CrossPromotionSamples
{
    /// <summary>The game ships without promoted apps; these are "A", "B" and so on.</summary>
    public static void Promote(int count) => CrossPromotionSettings.Instance.Apps =
        [.. "ABCDEFGH"[..count].Select(static (name, i) =>
            new CrossPromotionSettings.PromotedApp($"{name}", $"game{name}-icon", $"avatar_{i + 1}"))];

    [Sample]
    static void PromotionOnTitle(SteppedGame game)
    {
        game.StartForTitle();
        Promote(3);
        game.RunAds();
        game.OpenTitle();
    }

    [Sample]
    static void PromotionAfterClear(SteppedGame game)
    {
        var page = game.OpenLevel();
        Promote(6);
        game.RunAds();
        game.Solve(page.Board);
        game.Pass(4);
    }

    [Sample] static void SiblingOffer() => PopupManager.Show("CPPopup");

    /// <summary>For a game that has booted without its start scenes.</summary>
    public static void RunAds(this SteppedGame game)
    {
        Platform.IsTOSAgreed = true;
        game.Finish(Consent.Controllers.CheckAgeAsync());
        game.StepUntil(static () => RewardAd.IsVideoReady);
    }
}
