/*
 * These tests cover the notices that slide over the game for finished quests and unlocked
 * packages. OverlayQue keeps them in order and shows the next on Process, which the tests call by
 * hand. TitleQuests.CheckQuest queues quests whose target was reached without being noticed, and
 * QuestReporter reports progress as it happens. The rules are that a broken or vanished notice
 * doesn't block the queue, that none comes twice, and that the open quest list replaces notices
 * for what it already shows.
 */
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Game.Tests;

public sealed class QuestNoticeTests : QuestTest
{
    [Fact]
    public void An_overlooked_quest_is_found_also_behind_one_whose_target_makes_no_sense_and_counts_for_others()
    {
        ExpectError("names no package");
        // The first quest names a package that doesn't exist and must not end the search. With
        // five moves, the second is complete and the third isn't, and the completed one fulfils
        // the last.
        var quests = UseQuests("packageclear Nowhere", "move 5", "move 6", "quest 1");
        Catalogue.userdata.record.allMoveCount = 5;

        TitleQuests.CheckQuest();
        OverlayQue.Process();

        Assert.Equal([false, true, false, true], quests.Select(quest => Stored(quest).isClear));
    }

    [Fact]
    public void However_often_the_title_page_finds_an_overlooked_quest_its_notice_comes_once()
    {
        UseQuests("move 5", "daliyclear 1");
        (Catalogue.userdata.record.allMoveCount, Catalogue.userdata.record.dailyClearCount) = (5, 1);
        TitleQuests.CheckQuest();
        // The second check finds the same two quests still waiting in the queue and must add
        // nothing, nor must the move reported after it.
        TitleQuests.CheckQuest();
        QuestReporter.Move(); // it is no longer overlooked
        Assert.Equal(2, OverlayQue.OverlayInfos.Count);
    }

    [Fact]
    public void A_quest_for_completed_quests_that_stayed_open_beyond_its_number_is_closed_at_the_next_visit()
    {
        var quests = UseQuests("move 5", "move 6", "quest 1");
        // Two completed quests exceed the target of one, so the test for completion has to accept
        // more than the exact number.
        quests[0].record.isClear = quests[1].record.isClear = true;
        TitleQuests.CheckQuest();
        Assert.True(Stored(quests[2]).isClear);
    }

    [Fact]
    public void Notices_come_one_after_the_other_and_broken_ones_hold_nobody_up()
    {
        var quest = UseQuests("move 5")[0];
        // This name belongs to no overlay, and the Gossip entry below has arguments that make no
        // notice. Both must be dropped without holding up those behind them.
        OverlayQue.Add("NoSuchOverlay", null);
        QuestNotice.Unlocked("Meadow");
        OverlayQue.Add(QuestNotice.Overlay, new object[] { "Gossip", 1 });
        QuestNotice.Unlocked(QuestNotice.DailyPuzzle);
        QuestNotice.Overlooked(quest);
        OverlayQue.CloseOverlay(QuestNotice.Overlay); // none is shown, so none is lost

        List<string> seen = [];
        // The loop stands in for the regular calls of Process. Each notice stays for more than one
        // round, so its texts are collected repeatedly and made distinct below.
        for (var second = 0; second < 15; second++)
        {
            OverlayQue.Process();
            Pass(1);
            seen.AddRange(Sight.Texts);
        }

        // Each notice brings two texts, and their order proves that the queue is first in, first
        // out.
        Assert.Equal(["Meadow", "Package Unlocked!", "Daily puzzle", "Daily puzzle unlocked!", "Quest 0", "Quest complete!"],
            seen.Distinct());
        Assert.True(Stored(quest).isClear);
        Assert.Empty(OverlayQue.OverlayInfos);
    }

    [Fact]
    public void A_notice_that_went_with_its_scene_makes_way()
    {
        QuestNotice.Unlocked("Meadow");
        QuestNotice.Unlocked("Orchard");
        OverlayQue.Process();
        // The notice is destroyed without being closed, as happens when its scene goes. The queue
        // must not go on waiting for it to close.
        Scenes.Find<QuestNoticeOverlayHandler>()!.Owner.DestroyNow();

        OverlayQue.Process();
        Pass(1);

        Assert.Contains("Orchard", Sight.Texts);
    }

    [Fact]
    public void A_notice_leaves_the_back_button_free()
    {
        SceneBridge.ChangeTo(PackageSceneHandler.PageName, false);
        // During the change of scene the button may not be reachable yet, and the comparison below
        // would then start from nothing.
        StepUntil(() => Sight.Reach("back") is not null && !SceneBridge.IsChanging);
        var aim = Sight.Reach("back");

        QuestNotice.Unlocked("Meadow");
        OverlayQue.Process();
        Pass(1);

        Assert.Contains("Package Unlocked!", Sight.Texts);
        // The same object must still be hit at that place, so the notice lets pointers through.
        Assert.Equal(aim, Sight.Reach("back"));
    }

    [Fact]
    public void No_notice_covers_the_list_with_what_it_shows_but_others_still_come()
    {
        UseQuests("tutorial", "touchquest", "fivestar");
        // This one report completes the first two quests, so one notice is on screen and another
        // is waiting when the list opens. Both must give way, and the next one shown is the
        // package's.
        QuestReporter.Tutorial();
        OverlayQue.Process();
        QuestNotice.Unlocked("Meadow");
        PopupManager.Show(QuestPopupHandler.Name);

        Assert.Equal("Package Unlocked!", Next());
        QuestReporter.FiveStar(); // the open list doesn't know it yet
        Assert.Equal("Quest complete!", Next());
        Assert.Null(Next());

        // One second lets the notice appear and three more let it go, so each call sees one at
        // most. SingleOrDefault would throw if two were on screen together.
        string? Next()
        {
            OverlayQue.Process();
            Pass(1);
            var message = Sight.Texts.SingleOrDefault(static text => text.EndsWith('!'));
            Pass(3);
            return message;
        }
    }

    [Fact]
    public void An_overlooked_quest_loses_its_notice_to_the_list_only_once_it_is_complete()
    {
        var quests = UseQuests("move 5", "daliyclear 1");
        (Catalogue.userdata.record.allMoveCount, Catalogue.userdata.record.dailyClearCount) = (5, 1);
        TitleQuests.CheckQuest();
        // One of the two notices is now shown and the other waits.
        OverlayQue.Process();

        PopupManager.Show(QuestPopupHandler.Name);
        // Opening the list takes away the visible notice, but the waiting one belongs to a quest
        // that isn't complete yet. If it were dropped as well, that quest would stay open, so the
        // next Process must still reach it.
        Assert.False(OverlayQue.IsOpenedOverlay);
        OverlayQue.Process();

        Assert.All(quests, static quest => Assert.True(Stored(quest).isClear));
    }

    [Fact]
    public void A_quest_is_opened_from_its_notice_and_collected()
    {
        UseQuests("tutorial");
        QuestReporter.Tutorial();
        OverlayQue.Process();

        Click("Quest complete!");
        Click("Get all");
        Click("OK");
        // Only the list remains once the reward's popup has gone; before that the count is 2.
        StepUntil(() => PopupManager.GetPopupStackCount() == 1 && !PopupManager.IsChanging);

        Assert.Equal(StartingCoins + 10, Coins);
        Assert.NotNull(Scenes.Find<QuestFinishWidgetHandler>());
        Assert.False(OverlayQue.IsOpenedOverlay);
    }
}
