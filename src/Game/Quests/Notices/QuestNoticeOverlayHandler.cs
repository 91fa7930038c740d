/*
 * Shows the quest notice at the head of the overlay queue. Entering hides both panels and fills
 * the one that fits the parameter; once entered, that panel slides in, stays and slides out, or
 * the notice closes at once if no panel was filled. The timer and a tap both end in StopAnimation,
 * which goes through the queue so that the next notice gets its turn. An overlooked quest is
 * completed here, while its notice is being filled.
 */
using Cellora.CloudSave;

namespace Cellora.Quests;

/// <summary>Drops in from the top, tells of a completed quest or of something unlocked, and goes by itself.</summary>
[Guarded]
sealed partial class QuestNoticeOverlayHandler : OverlayHandler
{
    /// <summary>How far the middle of a panel lies above the window's edge when it waits, and below when it is shown.</summary>
    const float Reach = 72;
    const float DropSeconds = 0.3f;
    const float StaySeconds = 3;
    const float RiseSeconds = 0.1f;

    /// <summary>The list is asked for, and the hexagon has not closed yet.</summary>
    bool isOpenedQuestPopup;

    protected override void OnEnabled()
    {
        // The event tells only of later changes, hence the direct call that follows.
        SubscribeUntilDisabled(Screen.Resized, _ => PlacePanels());
        PlacePanels();
    }

    public override void OnWillEnter(object? param)
    {
        // A parameter that fits no case, or a number that no quest has, leaves both panels off,
        // which OnDidEnter takes as nothing to tell.
        questBg.Active = unLockBg.Active = false;
        switch (param as object[])
        {
            case [QuestNotice.CompletedKind, int index]:
                ShowQuest(DataContainer.Data.quests[index]);
                break;
            // This is the quest's own number, whereas a completed notice carries its index in the
            // array.
            case [QuestNotice.OverlookedKind, int number]:
                CompleteOverlooked(number);
                break;
            case [QuestNotice.UnlockedKind, string what]:
                ShowUnlock(what);
                break;
        }
    }

    public override void OnDidEnter(object? param)
    {
        if ((questBg.Active ? questBg : unLockBg) is { Active: true } panel)
        {
            CustomJxSoundHelper.Play("se_questcomp");
            ShowAnimation(panel);
            return;
        }
        R7NLogger.LogWarning($"A notice has nothing to tell and is left out: {Json.Write(param)}");
        StopAnimation();
    }

    public override void OnWillLeave()
    {
        // A sequence left running would still end in StopAnimation and, as all three kinds share
        // this name, could close the notice after this one.
        Tweens.Kill(QuestNotice.Overlay);
        ImprintaHelper.UploadClientData(SnapshotKeys.Quests);
    }

    void GotoQuest()
    {
        StopAnimation();
        if (isOpenedQuestPopup || PopupManager.GetOpenedPopups.Any(static popup => popup is QuestPopupHandler))
            return;
        // Covers the time until the popup is shown, when the search above cannot find it yet.
        isOpenedQuestPopup = true;
        BlockPopupTransition.PopupAnimation(() =>
        {
            PopupManager.Show(QuestPopupHandler.Name);
            isOpenedQuestPopup = false;
        });
    }

    static void GotoPackage() => StopAnimation();

    void ShowQuest(Data.Quest quest) => (questTitle.Text, questBg.Active) = (quest.title, true);

    /// <summary>
    /// Completes the quest without QuestNotice.Completed, since this notice already announces it.
    /// The record is set before listeners and counting quests are told.
    /// </summary>
    void CompleteOverlooked(int number)
    {
        foreach (var quest in DataContainer.Data.quests.Where(quest => quest.num == number))
        {
            quest.record.isClear = true;
            quest.SaveContext();
            ShowQuest(quest);
        }
        Preferences.Save();
        QuestReporter.RaiseChanged();
        QuestReporter.Quest(); // it counts for those that ask for completed quests
    }

    void ShowUnlock(string what)
    {
        (unLockTitle.Text, unLockBg.Active) = (what, true);
        (unLockMessage.Text, unLockIcon.Picture) = what switch
        {
            QuestNotice.RotateMode => ("New mode Unlocked!", "icon_rotate"),
            QuestNotice.DailyPuzzle => ("Daily puzzle unlocked!", "icon_calendar"),
            _ => ("Package Unlocked!", "icon_star"),
        };
    }

    void ShowAnimation(Element panel)
    {
        // Y grows upwards from the window's edge: with a notch of 30 units the panel moves from 72
        // to -102.
        var (above, inView) = (Reach, -Reach - GetNotchSizeCanvas());
        Place(above);
        new Sequence(panel)
            .Append(Tween.Number(above, inView, DropSeconds, Place))
            .Pause(StaySeconds)
            .Append(Tween.Number(inView, above, RiseSeconds, Place))
            .Key(QuestNotice.Overlay)
            .OnComplete(StopAnimation);

        void Place(float y) => panel.Y = y;
    }

    static void StopAnimation() => OverlayQue.CloseOverlay(QuestNotice.Overlay);

    /// <summary>
    /// Pixels above the safe area, turned into canvas units: 90 pixels at 3 per unit give 30.
    /// </summary>
    float GetNotchSizeCanvas() =>
        (Screen.Height - Screen.SafeArea.Y - Screen.SafeArea.Height) / (Owner.FindBelow<Canvas>()?.PixelsPerUnit ?? 1);
}
