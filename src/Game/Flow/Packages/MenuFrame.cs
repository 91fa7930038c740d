using Cellora.Quests;
using Cellora.Shop;

namespace Cellora.Flow;

/// <summary>What the package page and the level page share: a bar with the way back, the quests and the coins.</summary>
static class MenuFrame
{
    /// <summary>What the buttons and the counter leave to the title.</summary>
    const float TitleWidth = 176;

    /// <param name="back">What the back button does.</param>
    /// <param name="rows">From top to bottom. The body has no side margins, so that pages slide out of the whole column.</param>
    public static PageFrame Around(Action back, params Element[] rows)
    {
        var frame = new PageFrame
        {
            Back = back,
            Heading = { Width = TitleWidth },
            Stage = { new QuestButton { Anchor = Anchor.TopLeft, Offset = new(166, -PageFrame.BarLine) } },
            Corner = { new CoinUIControl() },
            Body = { Spacing = 0, Padding = new(0, 0, 0, PageFrame.BarHeight + PageFrame.Margin - 8) },
        };
        foreach (var row in rows)
            frame.Body.Add(row);
        return frame;
    }

    /// <summary>For as long as the page exists: its badges must not offer what was just bought.</summary>
    public static void AfterBundlePurchase(Component page, Action invalidateBadges)
    {
        page.Subscribe(
            () => BundleBuyPopupHandler.onPurchase += OnPurchase,
            () => BundleBuyPopupHandler.onPurchase -= OnPurchase);

        void OnPurchase(bool purchased)
        {
            if (purchased)
                invalidateBadges();
        }
    }
}
