using Cellora.Flow;

namespace Cellora.Quests;

/// <summary>Between the seasons and the game: gives them its calendar, music and popups, and answers the floors below.</summary>
sealed class SeasonEventAdapter : ISeason
{
    static SeasonEventManager Seasons => SeasonEventManager.Instance;

    // The loading screen asks before a season is chosen, and shall not wait for the settings to be read.
    static SeasonEventData? Current => SeasonEventManager.IsLoaded ? Seasons.CurrentEvent : null;

    public bool IsEventSeason => Current is not null;

    public bool IsToggleOn => Seasons.IsToggleOn;

    public SeasonLook? Look => Current is { } season ? SeasonLook.Find(season.Look) : null;

    public static void Initialize()
    {
        SeasonEventManager.GetNowTimeOverride = static () => CustomCalendar.Now;
        SeasonEventManager.OnRefreshAudio = CustomJxSoundHelper.RefreshAudio;
        SeasonEventManager.OnForceThemeForQA = CustomCheatCtrl.ChangeThemeInCheatMode;
        SeasonEventServices.Popup = new MirrinPopupService();
    }

    public string? FindClip(string clipName) => IsEventSeason ? Seasons.FindSettingWithOriginName(clipName)?.NewSoundName : null;
}
