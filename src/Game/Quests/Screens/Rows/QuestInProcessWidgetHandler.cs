namespace Cellora.Quests;

/// <summary>The row of a quest that the player has begun.</summary>
sealed class QuestInProcessWidgetHandler : QuestNonCompleteWidgetHandler
{
    protected override Color IconColor => Palette.Lagoon;
}
