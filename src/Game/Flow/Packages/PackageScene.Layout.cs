namespace Cellora.Flow;

partial class PackageSceneHandler
{
    PageFrame frame = null!;
    SwipedPages pages = null!;
    PackageList firstList = null!;
    PackageList premiumList = null!;

    protected override SceneObject Layout()
    {
        pages = new() { Arrived = OnChangedPage };
        pages.AddPage(firstList = new(OnClick_package));
        pages.AddPage(premiumList = new(OnClick_package));
        return frame = MenuFrame.Around(OnEscape, pages, pages.Indicator);
    }
}
