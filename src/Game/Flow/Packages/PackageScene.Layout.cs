/*
 * Builds the package page from top to bottom: the bundle badge, the two swiped lists and their
 * indicator, inside the frame shared with the level page.
 */
using Cellora.Shop;

namespace Cellora.Flow;

partial class PackageSceneHandler
{
    PageFrame frame = null!;
    Column bundlePlace = null!;
    BundleBadgeCanvas badgeCanvas = null!;
    SwipedPages pages = null!;
    PackageList firstList = null!;
    PackageList premiumList = null!;

    protected override SceneObject Layout()
    {
        bundlePlace = new() { Padding = new(PageFrame.Margin, 8, PageFrame.Margin, 12), With = { (badgeCanvas = new()) } };
        pages = new() { Arrived = OnChangedPage };
        // The order gives the page numbers: FirstPage is 0, PremiumPage is 1.
        pages.AddPage(firstList = new(OnClick_package));
        pages.AddPage(premiumList = new(OnClick_package));
        return frame = MenuFrame.Around(OnClick_Form_back, bundlePlace, pages, pages.Indicator);
    }
}
