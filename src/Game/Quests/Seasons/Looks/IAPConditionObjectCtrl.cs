namespace Cellora.Quests;

/// <summary>Hides its object when the offer that the season's popup presents can't be bought. It never shows it again.</summary>
sealed class IAPConditionObjectCtrl : Component
{
    SeasonEventData? currentSeason;
    StepIAPSetting? setting;

    protected override void OnStarted() => OnFrame();

    protected override void OnFrame()
    {
        var seasons = SeasonEventManager.Instance;
        if (seasons.CurrentEvent != currentSeason)
            (currentSeason, setting) = (seasons.CurrentEvent, seasons.GetPopupShowIAP());
        if (!seasons.CanUseIAP(setting))
            Owner.Active = false;
    }
}
