/*
 * Shows the levels of the current package as pages of grids and leads the player into the chosen
 * one. OnWillEnter makes the pages, snaps to the remembered one and calls UpdateLevel, which fills
 * it at once and queues the others in stalePages for OnFrame. Clearing and replaying change the
 * records through LevelProgress first and call UpdateLevel after that. A grid and its page share
 * one index; grids only grows, while pages.Count tells how many are in use.
 */
using Cellora.Data;
using Cellora.Play;
using Cellora.Shop;

namespace Cellora.Flow;

/// <summary>The levels of the current package, twenty to a page.</summary>
[Guarded]
sealed partial class LevelSceneHandler : PageHandler
{
    public const string PageName = "LevelScene";

    readonly List<LevelGrid> grids = [];

    /// <summary>The pages out of sight are filled one a frame: all at once would hold up the first picture.</summary>
    Queue<int> stalePages = [];

    /// <summary>How bright the ring of a hard level is now: up in one second, down in the next.</summary>
    public static float FakeLevelGroupAlpha => Device.PrefersLessMotion ? 1 : 1 - Math.Abs((float)(Clock.Time % 2) - 1);

    /// <summary>
    /// With nothing chosen yet, the first package is taken and stored as the current one, so later
    /// readers get the same.
    /// </summary>
    static Package Package => DataContainer.Data.currentPackage ??= DataContainer.Data.packages[0];

    /// <summary>
    /// InvalidateBadges fills the badges from the front, so the first one tells whether there is an
    /// offer.
    /// </summary>
    public bool HaveBundle => bundles[0].Active;

    protected override void OnCreated() => MenuFrame.AfterBundlePurchase(this, InvalidateBadges);

    public override void OnWillEnter(object? param)
    {
        LevelProgress.OpenFirstLevel(Package);
        (frame.Title, frame.Backdrop.Light) = (Package.display, PlaceLight.Of(Package));
        // Rounds up: with 20 levels to a page, 41 levels give (41 + 19) / 20 = 3 pages. The clamp
        // in the next step needs the new count.
        EnsurePages((Package.levels.Length + LevelGrid.Capacity - 1) / LevelGrid.Capacity);
        pages.SnapToPage(Math.Clamp(Package.record.page, 0, pages.Count - 1), immediate: true);
        InvalidateBadges();
        UpdateLevel();
    }

    public override void OnEscape() => OnClick_Form_back();

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (stalePages.TryDequeue(out var page))
            grids[page].Show(Package, page);
        // Counts to pages.Count, as grids may still hold more from a longer package.
        for (var i = 0; i < pages.Count; i++)
            grids[i].Follow(FakeLevelGroupAlpha);
    }

    /// <summary>For testers.</summary>
    public void ClearCurrentLevels()
    {
        LevelProgress.ClearAll(Package);
        UpdateLevel();
    }

    static void OnClick_Form_back() => SceneBridge.ChangeTo(PackageSceneHandler.PageName, Package.isRotateMode);

    void OnClick_stage(Level level)
    {
        if (level.record.locked && !Profile.IsEnableCheat)
        {
            // num counts from zero: a click on the locked level shown as 5 has num 4, and the text
            // names levels 4 and 5.
            Toast.Show(FormattableString.Invariant($"Solve level {level.num} to open level {level.num + 1}"));
            return;
        }
        DataContainer.Data.currentLevel = level;
        HardModeImageToggler.IsHardLevel = level.isFake;
        SceneBridge.ChangeTo(PlaySceneHandler.PageName, new PlaySceneParameter());
    }

    async Task HandleOnClickReplayButton()
    {
        // The second question is asked only after a yes to the first. A popup that closes with
        // null counts as a no.
        if (await PopupManager.ShowAsync("PackageResetPopup") is not true
            || await PopupManager.QueueAsync("PackageResetConfirmPopup") is not true)
            return;
        LevelProgress.MarkForReplay(Package);
        // Snapped before UpdateLevel, which fills whichever page is current and queues the rest by
        // their distance from it.
        pages.SnapToPage(0, immediate: true);
        UpdateLevel();
    }

    void InvalidateBadges()
    {
        var offers = BundleBadgeUI.GetBadgeList;
        for (var i = 0; i < bundles.Length; i++)
            bundles[i].SetType(i < offers.Count ? offers[i] : BUNDLE_TYPE.NONE);
        (pagerLine.Active, pagerLine.Height) = (HaveBundle || pages.Count > 1, HaveBundle ? 108 : pages.Indicator.Height);
    }

    void EnsurePages(int count)
    {
        while (grids.Count < count)
        {
            grids.Add(new(OnClick_stage));
            pages.AddPage(grids[^1]);
        }
        pages.Count = count;
    }

    void UpdateLevel()
    {
        var current = pages.CurrentPage;
        grids[current].Show(Package, current);
        grids[current].Follow(FakeLevelGroupAlpha);
        // With four pages and page 1 current, the order by distance is 1, 0, 2, 3; Skip drops the
        // current page, just filled, and leaves 0, 2, 3. The new queue replaces what was left of
        // the old one.
        stalePages = new(Enumerable.Range(0, pages.Count).OrderBy(page => Math.Abs(page - current)).Skip(1));
        ShowProgress();
    }

    void ShowProgress()
    {
        var (stars, all) = (Package.ClearCount(-1), Package.levels.Length);
        frame.Caption = FormattableString.Invariant($"{Package.levels.Count(LevelProgress.IsDone)} of {all} solved");
        (starCount.Text, bar.Value) = (FormattableString.Invariant($"{stars} of {all} stars"), (float)stars / all);

        var prize = LevelProgress.NextPrize(Package);
        var isGift = prize is not null && LevelProgress.HasGift(Package, prize);
        nextPrize.Text = prize is null ? "" : FormattableString.Invariant($"{(isGift ? "Gift" : "Crown")} at {prize.num + 1}");
        prizeMark.Icon = prize is null ? "crown" : isGift ? "icon_gift" : "icon_crown";
        objReplayButton.Active = LevelProgress.CanReplay(Package);
        // The mark and the replay button exclude each other.
        prizeMark.Active = !objReplayButton.Active;
    }
}
