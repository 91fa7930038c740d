/*
 * Shows the quest list and the popups that lead on from it. QuestList writes progress into the
 * shared catalogue and opens the list; the samples for the list's end, a reward and a description
 * call it first and then scroll or click.
 */
using Cellora.Quests;

namespace Cellora.Gallery;

static class QuestSamples
{
    [Sample]
    public static void QuestList(SteppedGame game)
    {
        game.StartStore();
        var catalogue = DataContainer.Data;
        (catalogue.userdata.record.allMoveCount, catalogue.userdata.record.isFirstVersion) = (64, false);
        foreach (var level in catalogue.packages[0].levels[..6])
            (level.record.isClear, level.record.playTime) = (true, 20);
        catalogue.quests[0].record.isClear = true;
        // The first quest is completed but not received, the third is both, so the list has the
        // two states side by side.
        catalogue.quests[2].record.isClear = catalogue.quests[2].record.isRecive = true;
        // Assigns the flag to the whole array, which leaves only the fifth quest new.
        Array.ForEach(catalogue.quests, quest => quest.record.isNew = quest == catalogue.quests[4]);
        PopupManager.Show(QuestPopupHandler.Name);
    }

    [Sample]
    static void QuestListEnd(SteppedGame game)
    {
        QuestList(game);
        game.Pass(0.5f);
        // Some time has to pass first, so that the column is there to be found.
        Scenes.Find<ScrollColumn>()!.VerticalPart = 0;
    }

    [Sample]
    static void QuestReward(SteppedGame game)
    {
        QuestList(game);
        game.Click("First steps");
        game.Pass(1.5f);
    }

    [Sample]
    static void QuestDescription(SteppedGame game)
    {
        QuestList(game);
        game.Click("Warm hands");
    }

    [Sample]
    static void QuestInLockedPackage() =>
        PopupManager.Show("QuestNonCompletePopup",
            Array.Find(DataContainer.Data.quests, static quest => quest.title == "Lamplighter"));

    [Sample]
    static PageFrame QuestButtonWithReward()
    {
        QuestReporter.Tutorial();
        return new() { Corner = { new QuestButton() } };
    }
}
