using Cellora.Quests;

namespace Cellora.Game.Tests;

/// <summary>A started game whose quests a test may replace with its own.</summary>
public abstract class QuestTest : StoreTest
{
    protected QuestTest() => this.StartStore();

    private protected static Data.Root Catalogue => DataContainer.Data;

    private protected static Data.Package Novice => QuestTarget.FindPackage("Novice")!;

    /// <summary>The places of the quests whose notices wait, in their order.</summary>
    protected static int[] Announced => [.. OverlayQue.OverlayInfos.Select(notice => (int)((object[])notice.Param!)[1])];

    /// <summary>Each is its method and, after a blank, its target. Their titles are "Quest 0" and so on.</summary>
    private protected static Data.Quest[] UseQuests(params string[] goals) => Catalogue.quests =
    [
        .. goals.Select(goal => goal.Split(' ')).Select((goal, i) => new Data.Quest
        {
            key = $"quests.test{i}", num = 100 + i, title = $"Quest {i}", desc = "Do it",
            successmethod = goal[0], cleartarget = goal.ElementAtOrDefault(1) ?? "",
        }),
    ];

    private protected static Data.Quest.Record Stored(Data.Quest quest) => new Data.Quest { key = quest.key }.record;

    private protected static void Solve(Data.Package package, int index, float seconds = 5, int moves = 3)
    {
        (Catalogue.currentPackage, Catalogue.currentLevel) = (package, package.levels[index]);
        var record = package.levels[index].record;
        (record.isClear, record.playTime, record.moveCount) = (true, seconds, moves);
        QuestReporter.Time();
        QuestReporter.Turn();
        QuestReporter.Clear();
    }
}
