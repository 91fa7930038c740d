/*
 * Keeps the badge and the pulse of the quest button in step with QuestBook.HasRewardWaiting while
 * enabled, and opens the quest list on a press.
 */
using Cellora.Flow;

namespace Cellora.Quests;

/// <summary>What a <see cref="QuestButton"/> does: it calls for the player while a reward waits.</summary>
[Guarded]
sealed class QuestIconWidgetHandler(Badge noti, AnimateScaleUpAndDown pulse) : Component
{
    public void OnClickQuest()
    {
        if (Director.AnySocialCanvasActive())
            return;
        // QuestButton sets its own Sound to null, so a press that is turned away above stays
        // silent.
        CustomJxSoundHelper.Play(SoundButton.ClickSound);
        BlockPopupTransition.PopupAnimation(static () => PopupManager.Show(QuestPopupHandler.Name));
    }

    protected override void OnEnabled()
    {
        SubscribeUntilDisabled(
            () => QuestReporter.OnChangeQuest += SetNotiActive,
            () => QuestReporter.OnChangeQuest -= SetNotiActive);
        // The event tells only of later changes, so the present state is read once here.
        SetNotiActive();
    }

    void SetNotiActive()
    {
        noti.Active = pulse.Enabled = QuestBook.HasRewardWaiting;
        // A pulse stopped midway could leave the button enlarged.
        if (!pulse.Enabled)
            Owner.Scale = 1;
    }
}
