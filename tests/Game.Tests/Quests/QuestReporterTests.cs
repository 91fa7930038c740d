/*
 * Completes quests through QuestReporter and the data migration, and compares their records,
 * progress texts and waiting notices with what is due. Most tests replace the shipped quests by
 * way of UseQuests, put the catalogue into a state and only then report, since a report judges the
 * state it finds. The inherited Solve writes a level's record and reports time, turn and clear for
 * it. The two tests at the end run on the shipped quests instead.
 */
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Game.Tests;

public sealed class QuestReporterTests : QuestTest
{
    [Fact]
    public void A_completion_is_stored_announced_and_counted_by_other_quests_once()
    {
        // The first report completes the tutorial quest at place 2, which in turn completes "quest
        // 1" at place 0. The second tutorial quest stays open, and so does "quest 2", though two
        // quests are clear by then.
        var quests = UseQuests("quest 1", "quest 2", "tutorial", "tutorial");

        QuestReporter.Tutorial();
        QuestReporter.Tutorial();

        Assert.Equal([2, 0], Announced);
        // Stored makes a new quest with the same key, so the values do not come from the objects
        // that the reports changed.
        Assert.Equal([true, false, true, false], quests.Select(quest => Stored(quest).isClear));
        Assert.False(Preferences.Has(SaveMarker.Key));
    }

    [Theory]
    [InlineData("clear Novice,2", true, "1/1")]
    [InlineData("clear Novice,3", false, "0/1")]
    [InlineData("clear Basic2,2", false, "0/1")]
    [InlineData("turn Novice,2,12", true, "1/1")]
    [InlineData("turn Novice,2,11", false, "0/1")]
    [InlineData("time Novice,2,70.5", true, "2/2")]
    [InlineData("time Novice,3,60", false, "2/3")]
    [InlineData("time Novice,3,80", false, "3/3")] // the fourth level lies behind an unsolved one
    public void Solved_levels_complete_the_quests_that_mean_them(string goal, bool isComplete, string rate)
    {
        // Goals count levels from one, Solve from zero: index 1 is the level of "clear Novice,2".
        // Limits are inclusive, so 12 moves meet 12 but not 11.
        var quest = UseQuests(goal)[0];

        // Within 60 seconds only the 50 and the 40 count, hence 2/3. Within 70.5 three levels
        // count, but the text stops at the goal of 2.
        Solve(Novice, 0, seconds: 50);
        Solve(Novice, 1, seconds: 70, moves: 12);
        Solve(Novice, 3, seconds: 40);

        Assert.Equal((isComplete, rate), (quest.record.isClear, QuestReporter.QuestSuccessRate(quest)));
    }

    [Fact]
    public void Moves_on_any_board_count()
    {
        UseQuests("move 3", "move 5", "move 6");
        Catalogue.userdata.record.allMoveCount = 5;

        // The event does not raise the total itself: it stays at 5, which reaches the goals 3 and
        // 5 but not 6.
        BoardEvents.RaiseMoved();

        Assert.Equal([0, 1], Announced);
    }

    [Fact]
    public void Only_the_first_sign_in_offers_a_taken_reward_anew()
    {
        var record = UseQuests("signinplatform")[0].record;
        record.isClear = record.isRecive = true;

        // The first call sets SignPlatform and takes isRecive back; the second finds the flag set
        // and leaves the reward taken.
        QuestReporter.SigninPlatform();
        Assert.True(Director.SignPlatform && !record.isRecive);
        record.isRecive = true;
        QuestReporter.SigninPlatform();

        Assert.True(record.isRecive);
        Assert.Single(Announced);
    }

    [Fact]
    public void A_target_without_its_package_has_no_progress()
    {
        ExpectError("names no package");
        Assert.Null(QuestReporter.QuestSuccessRate(UseQuests("packageclear Nowhere")[0]));
    }

    [Theory]
    [InlineData("1.0.5", true, false, true)]
    [InlineData("1.0.6", false, true, false)]
    public void The_migration_stores_what_it_completes_and_what_it_reopens(string version, params bool[] complete)
    {
        // Coming from 1.0.5, the solved third level completes the first quest and that one "quest
        // 1", while "move 500" is reopened for want of moves. From 1.0.6 nothing changes.
        var quests = UseQuests("clear Novice,3", "move 500", "quest 1");
        (Catalogue.options.record.currentVersion, Novice.levels[2].record.isClear) = (version, true);
        // Saved and not just set, because the results are read from the store.
        quests[1].SaveMarked("test", record => record.isClear = record.isRecive = true);

        DataMigration.QuestMigration();

        Assert.Equal(complete, quests.Select(quest => Stored(quest).isClear));
        Assert.Equal(complete[1], Stored(quests[1]).isRecive);
        Assert.Empty(Announced);
    }

    [Fact]
    public void A_player_who_buys_nothing_can_complete_every_shipped_quest()
    {
        foreach (var package in Catalogue.packages.Where(package => !package.isDaily && string.IsNullOrEmpty(package.iap)))
        {
            var isNamed = Catalogue.quests.Any(quest => new QuestTarget(quest).PackageName == package.name);
            // The levels are played only where a quest names the package; for the others the clear
            // mark below is enough.
            foreach (var level in isNamed ? package.levels : [])
                Solve(package, level.num, moves: level.blockcount);
            (Catalogue.currentPackage, package.record.isClear) = (package, true);
            QuestReporter.PackageClear();
        }
        (Catalogue.userdata.record.allMoveCount, Catalogue.userdata.record.dailyClearCount) = (25000, 100);
        // These come last because they judge the packages and totals set above.
        Action[] others =
        [
            QuestReporter.Crown, QuestReporter.Move, QuestReporter.DailyClear, QuestReporter.Tutorial, QuestReporter.TouchQuest,
            QuestReporter.FirstDaily, QuestReporter.FirstRotate, QuestReporter.FiveStar,
            QuestReporter.VisitLeaderBoardOrAchievement,
        ];
        Array.ForEach(others, report => report());

        // Comparing titles makes a failure name the quests that stayed open.
        Assert.Empty(Catalogue.quests.Where(quest => !quest.record.isClear).Select(quest => quest.title));
    }

    [Fact]
    public void Shipped_quests_of_a_package_lead_into_that_package()
    {
        foreach (var quest in Catalogue.quests.Where(quest => !QuestBook.IsHidden(quest)))
            Assert.Equal(QuestTarget.FindPackage(new QuestTarget(quest).PackageName), QuestAction.Of(quest)?.Package);
    }
}
