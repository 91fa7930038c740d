namespace Cellora.Quests;

/// <summary>Follows the season while it is enabled, and catches up when it is enabled again.</summary>
abstract class SeasonUIBase : Component
{
    protected static SeasonEventManager Seasons => SeasonEventManager.Instance;

    public abstract void ApplySeason(SeasonEventData? currentEvent);

    protected override void OnEnabled()
    {
        var seasons = Seasons;
        SubscribeUntilDisabled(
            () => seasons.OnSeasonChanged += HandleSeasonChanged,
            () => seasons.OnSeasonChanged -= HandleSeasonChanged);
        HandleSeasonChanged(seasons.CurrentEvent);
    }

    // An earlier listener of the same change may have hidden this one.
    void HandleSeasonChanged(SeasonEventData? currentEvent)
    {
        if (IsActive)
            ApplySeason(currentEvent);
    }
}
