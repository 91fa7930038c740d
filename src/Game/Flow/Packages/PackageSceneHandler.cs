/*
 * Fills the package page and leads on to the levels, to a lock's popup or back to the title.
 * OnWillEnter sets the mode, then ShowLists fills the lists and snaps to a page; OnWillLeave notes
 * where the first list stood. Those positions are static, one for each mode, so they outlast the
 * page, and LeftAt chooses by isRotatePackage, which must be set before either use.
 */
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>
/// The packages to choose from: the basic ones, and a swipe away those on sale. With the parameter true, the rotate mode's.
/// </summary>
[Guarded]
sealed partial class PackageSceneHandler : PageHandler
{
    public const string PageName = "PackageScene";

    const int FirstPage = 0;
    const int PremiumPage = 1;

    // Where the first list was left.
    static float rotateYValue = 1;
    static float basicYValue = 1;

    bool isRotatePackage;

    /// <summary>
    /// 1 is the top of a list, as in PackageList.ScrollValue.
    /// </summary>
    static PackageSceneHandler() => App.Resetting += static () => rotateYValue = basicYValue = 1;

    /// <summary>
    /// Returns the field itself, so that assigning to LeftAt in OnWillLeave writes into the
    /// position of the present mode.
    /// </summary>
    [NonTryCatchable]
    ref float LeftAt => ref isRotatePackage ? ref rotateYValue : ref basicYValue;

    protected override void OnCreated() => MenuFrame.AfterBundlePurchase(this, InvalidateBadges);

    public override void OnWillEnter(object? param)
    {
        InvalidateBadges();
        if (PopupManager.GetOpenedPopups.Any(static popup => popup.GetName() == "SettingPopup"))
            PopupManager.CloseByName("SettingPopup", destroy: false);
        // The parameter must be a bool; null would throw here. ShowLists depends on this value.
        isRotatePackage = (bool)param!;
        ShowLists(Director.NeedChangePremiumPage && !isRotatePackage ? PremiumPage : FirstPage);
        // The wish for the premium page holds for one entry, and is used up by one in rotate mode
        // too.
        Director.NeedChangePremiumPage = false;
    }

    public override void OnWillLeave() => LeftAt = firstList.ScrollValue;

    public override void OnEscape() => OnClick_Form_back();

    static void OnClick_Form_back() => SceneBridge.ChangeTo(Director.TitlePage);

    void OnClick_package(Package package)
    {
        // LevelSceneHandler takes its package from here, so it is set before the page changes.
        DataContainer.Data.currentPackage = package;
        if (PackageShelves.MayEnter(package))
            SceneBridge.ChangeTo(LevelSceneHandler.PageName);
        else
            PopupManager.Queue(PackageShelves.LockPopupOf(package), null, PackageShelves.CanBeBought(package) ? OnCloseOffer : null);
    }

    /// <summary>The player stays where he was, and sees what he has bought open.</summary>
    void OnCloseOffer(object? result)
    {
        // The popup may close after the page was left; then there is nothing to refresh.
        if (IsActive)
            ShowLists(pages.CurrentPage);
    }

    void OnChangedPage(int page)
    {
        frame.Title = isRotatePackage ? "Rotate" : page == PremiumPage ? "Premium" : "Basic";
        if (page != PremiumPage)
            return;
        firstList.UnLockAnimation();
        premiumList.UnLockAnimation();
    }

    void InvalidateBadges()
    {
        badgeCanvas.ShowFirstOffer();
        bundlePlace.Active = badgeCanvas.Active;
    }

    void ShowLists(int page)
    {
        var premium = isRotatePackage ? [] : PackageShelves.Premium;
        pages.Count = premium.Length > 0 ? 2 : 1;
        pages.Indicator.Show(page, pages.Count); // the lists are placed in the room that it leaves
        // LeftAt counts only if the package last played isn't in this list; otherwise the list
        // scrolls to that one.
        firstList.Show(isRotatePackage ? PackageShelves.Rotate : PackageShelves.Basic, LeftAt);
        premiumList.Show(premium);
        // If page 1 is asked for but nothing is on sale, Count is 1 and Min gives page 0.
        pages.SnapToPage(Math.Min(page, pages.Count - 1), immediate: true);

        UnLockReporter.StarCount = DataContainer.Data.StarCount();
        var all = PackageShelves.Released.Sum(static package => package.levels.Length);
        frame.Caption = $"{Digits.Group(UnLockReporter.StarCount)} of {Digits.Group(all)} stars";
    }
}
