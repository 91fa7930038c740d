namespace Cellora.Quests;

/// <summary>What the game hands to the seasons.</summary>
static class SeasonEventServices
{
    static readonly NullPopupService none = new();

    static SeasonEventServices() => App.Resetting += static () => Popup = none;

    public static IPopupService Popup { get; set; } = none;
}
