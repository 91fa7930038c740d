using Cellora.Quests;

namespace Cellora.Flow;

/// <summary>What the testers' choice of a theme does.</summary>
static class CustomCheatCtrl
{
    /// <summary>Begins a season on any day, with its news and offers as at its first start. None ends the present one.</summary>
    public static void ChangeThemeInCheatMode(SeasonEventData? ev)
    {
        var seasons = SeasonEventManager.Instance;
        seasons.RevertEvent(shouldResetEvent: true);
        (seasons.IsRuntimeCheatActive, seasons.RuntimeCheatEventTarget) = (ev is not null, ev);
        if (ev is not null)
        {
            seasons.ApplyEvent(ev);
            SeasonEventManager.ClearSeasonPopupFlags(ev);
        }
        CustomJxSoundHelper.RefreshAudio(seasons.CommonBGMName);
    }
}
