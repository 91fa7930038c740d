using System.Collections;
using Cellora.Shop;

namespace Cellora.Flow;

// Another game of ours, in the middle of the top line.
partial class IntroSceneHandler
{
    const int PromotionTries = 20;

    /// <summary>The ads, without which it doesn't show, may come up some seconds after the page.</summary>
    IEnumerator CoRetryCrossPromoShow()
    {
        if (ApplicationUtil.IsAmazonStore || CrossPromotionManager.Instance is not { } promotion)
            yield break;
        AlignCrossPromoToCoinUI();
        promotion.Show(Director.TitlePage, CP_Mode.ROLLING);
        for (var i = 0; i < PromotionTries && !promotion.IsShowing; i++)
        {
            yield return Wait.Seconds(1);
            promotion.Show(Director.TitlePage, CP_Mode.ROLLING);
        }
    }

    void AlignCrossPromoToCoinUI() => CrossPromotionManager.Instance?.SetRollingViewportPosition(
        0.5f, coinUi.ToScreen(coinUi.Rect.Center).Y / Screen.Height, 1);
}
