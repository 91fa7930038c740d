/*
 * Shows one package in a row and plays its two animations, the crown's and the sprung lock's.
 * SetData comes first and again for each new package: it stops what still runs, then sets name,
 * progress and lock. The crown's animation starts from there, the lock's when the page calls
 * UnLockAnimation through the list. Both are marked as seen in the package's record, so they don't
 * come back when the row is used again.
 */
using Cellora.Data;

namespace Cellora.Flow;

/// <summary>A package's row in the list. Rows are used again for other packages as the list scrolls.</summary>
[Guarded]
sealed partial class PackageWidgetHandler : ListRow
{
    const float Pause = 0.5f;
    /// <summary>
    /// For each half of a swap: with the pause, the whole takes 0.5 + 0.3 + 0.3 = 1.1 seconds.
    /// </summary>
    const float SwapSeconds = 0.3f;

    readonly Action<Package> chosen;

    Package data = null!;

    public PackageWidgetHandler(Action<Package> chosen)
    {
        (this.chosen, Clicked) = (chosen, OnClick_Self);
        Layout();
    }

    /// <summary>
    /// Depends on the package alone, so the list can ask without a row. A locked one has no
    /// progress and description to show.
    /// </summary>
    public static float HeightOf(Package package) => package.record.isLocked ? 104 : 128;

    /// <param name="package">What it shows.</param>
    /// <param name="isNext">The one to go on with, which gets the amber button.</param>
    public void SetData(Package package, bool isNext)
    {
        data = package;
        // Must come before the new data is shown, or a swap begun for the last package would go on
        // with this one's icons.
        StopAnimations();
        ShowName();
        ShowProgress();
        ShowLock();
        arrow.Look = isNext ? ButtonLook.Amber : ButtonLook.Petrol;

        if (data.record is { isClear: true, isClearAnimation: false })
        {
            PlayClear();
            // Saved as the animation starts, not when it ends, so a row that scrolls away halfway
            // doesn't play it again.
            data.SaveMarked("PackageWidgetHandler.SetData2", static record => record.isClearAnimation = true);
        }
    }

    /// <summary>The sprung lock of a package that has just opened gives way to its star, once.</summary>
    public void UnLockAnimation()
    {
        if (!IsUnlockUnseen)
            return;
        // The same icon leaves and comes back; ShowStar changes its picture while its scale is 0.
        Swap(icon, icon, ShowStar);
        data.SaveMarked("PackageWidgetHandler.UnLockAnimation", static record => record.isUnlockAnimation = true);
    }

    bool IsUnlockUnseen => data.record is { isNewUnlock: true, isUnlockAnimation: false };

    void OnClick_Self()
    {
        var package = data; // the page may give this row another
        chosen(package);
        if (package.record.isNew)
            package.SaveMarked("PackageWidgetHandler.OnClick_Self1", static record => record.isNew = false);
        if (package.record.isNewUnlock)
            package.SaveMarked("PackageWidgetHandler.OnClick_Self2", static record => record.isNewUnlock = false);
        // Reads data and not the local package, so a row that was given another one meanwhile
        // shows that one's news.
        ShowNews();
    }

    void ShowName()
    {
        // The place in the whole catalogue, not in this list; the emblem's block and colour follow
        // from it.
        var place = Array.IndexOf(DataContainer.Data.packages, data);
        Name = FormattableString.Invariant($"{place:D3}.PackageWidget");
        (nameText.Text, desc.Text) = (data.display, data.desc ?? "");
        kind.Picture = data.isRotateMode ? "icon_rotate" : "icon_shop";
        kind.Active = data.isRotateMode || PackageShelves.IsSold(data);
        emblem.Show(data, place);
        ShowMotif(place);
        ShowNews();
    }

    void ShowNews() =>
        (badge.Active, noti.Active) = (data.record.isNew && PlannerBuild.Brings(data.updateNumber), data.record.isNewUnlock);

    void ShowProgress()
    {
        // May mend the record on the way: a cleared package with 29 of 30 levels comes back as 30,
        // so the row reads "30/30" and the bar is full.
        var (count, all) = (PackageRepair.ClearCount(data), data.levels.Length);
        (clearText.Text, bar.Value) = (FormattableString.Invariant($"{count}/{all}"), (float)count / all);
        crown.Active = data.record is { isClear: true, isLocked: false };
        // The open lock waits here for UnLockAnimation. A package already cleared shows its star
        // straight away.
        if (IsUnlockUnseen && !data.record.isClear)
            (icon.Picture, icon.Color) = ("icon_lock_open", Palette.Lagoon);
        else
            ShowStar();
    }

    void ShowStar() => (icon.Picture, icon.Color) = ("star", Color.White);

    void ShowLock()
    {
        // Each part is set for both cases, because the row may have shown the other kind before.
        var isLocked = data.record.isLocked;
        Surface = isLocked ? Surface.FlatRow : Surface.Row;
        nameText.Color = kind.Color = isLocked ? lockedText : Palette.Slate;
        emblem.Height = isLocked ? 72 : 84;
        desc.Active = progress.Active = arrow.Active = !isLocked;
        condition.Active = padlock.Active = isLocked;
        if (isLocked)
            (textLocked.Text, starToOpen.Active) = (UnlockTexts.Short(data), UnLockReporter.StarsToCollect(data) is not null);
    }

    /// <summary>The stars of a finished package turn into its crown.</summary>
    void PlayClear()
    {
        // Swap only brings the crown up to 1, so it has to start from nothing. The icon, which
        // Swap shrinks to 0, is brought back in between.
        crown.Scale = 0;
        Swap(icon, crown, () => icon.ScaleTo(1, SwapSeconds));
    }

    /// <summary>
    /// First one image shrinks, then between runs while it is out of sight, then the other grows.
    /// </summary>
    void Swap(Image leaving, Image coming, Action between) => leaving.ScaleTo(0, SwapSeconds).After(Pause).OnComplete(() =>
    {
        between();
        coming.ScaleTo(1, SwapSeconds, Ease.OutBack);
        // The row may have left the screen during the swap; then there is no sound.
        if (ActiveInTree)
            CustomJxSoundHelper.Play("se_hintin");
    });

    void StopAnimations()
    {
        Tweens.Kill(icon);
        Tweens.Kill(crown);
        // A killed animation can leave an image at any size, even 0, so both go back to full size.
        icon.Scale = crown.Scale = 1;
    }
}
