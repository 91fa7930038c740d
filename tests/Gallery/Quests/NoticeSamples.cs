/*
 * Raises a quest or unlock notice first and then lets OverlayQue process what was raised.
 */
using Cellora.Quests;

namespace Cellora.Gallery;

static class NoticeSamples
{
    [Sample]
    static void QuestCompletedNotice()
    {
        QuestReporter.Tutorial();
        OverlayQue.Process();
    }

    [Sample]
    static void UnlockNotice()
    {
        QuestNotice.Unlocked(QuestNotice.RotateMode);
        OverlayQue.Process();
    }
}
