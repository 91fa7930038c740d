namespace Cellora.Quests;

/// <summary>Gives the backdrop that carries it the season's night, also when the player has switched the theme off.</summary>
sealed class QuestPopupSeasonBG : SeasonUIBase
{
    public override void ApplySeason(SeasonEventData? currentEvent) => ((Backdrop)Owner).Look = ISeason.Running;
}
