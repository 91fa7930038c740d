namespace Cellora.Quests;

/// <summary>What a season sells, and the popups that tell of it.</summary>
sealed class EventInfo
{
    /// <summary>Its first word is part of the keys of purchases.</summary>
    public string EventName = "";

    /// <summary>Step offers can be asked for by their place in the list.</summary>
    public bool IsStepIAPLinear;

    /// <summary>Sold one after the other.</summary>
    public List<StepIAPSetting> StepIAPList = [];
    public List<StepIAPSetting> NormalIAPList = [];
    public List<SaleIAPSetting> SaleIAPList = [];

    /// <summary>What follows the news. It also decides where the season's shop button leads.</summary>
    public List<PopupSequenceEntry> PostNewsPopupSequence = [];
}
