using Cellora.Flow;

namespace Cellora.Quests;

/// <summary>The quests that the player is shown, and in which order.</summary>
static class QuestBook
{
    /// <summary>A quest with this description keeps its goal a secret.</summary>
    const string HiddenDescription = "Hidden quest";

    /// <summary>In the order of the list.</summary>
    public enum Stage { RewardWaits, Started, Untouched, Hidden, Finished }

    /// <summary>Those of later updates are neither listed nor counted.</summary>
    public static IEnumerable<Data.Quest> Released =>
        DataContainer.Data.quests.Where(static quest => PlannerBuild.Includes(quest.updateNumber));

    public static bool HasRewardWaiting => Released.Any(IsRewardWaiting);

    /// <summary>In the catalogue's order, released or not.</summary>
    public static IEnumerable<Data.Quest> OfKind(string method) =>
        DataContainer.Data.quests.Where(quest => quest.successmethod == method);

    public static bool IsRewardWaiting(Data.Quest quest) => quest.record is { isClear: true, isRecive: false };

    public static bool IsHidden(Data.Quest quest) => quest.desc == HiddenDescription;

    /// <summary>It came with this update, and the player has not looked at it.</summary>
    public static bool IsNew(Data.Quest quest) => PlannerBuild.Brings(quest.updateNumber) && quest.record.isNew;

    /// <summary>A quest whose target makes no sense counts as untouched.</summary>
    [Guarded(Failure = Stage.Untouched)]
    public static Stage StageOf(Data.Quest quest) => quest.record switch
    {
        { isClear: true, isRecive: false } => Stage.RewardWaits,
        { isClear: true } => Stage.Finished,
        _ when IsHidden(quest) => Stage.Hidden,
        _ => QuestProgress.Of(quest).Done > 0 ? Stage.Started : Stage.Untouched,
    };
}
