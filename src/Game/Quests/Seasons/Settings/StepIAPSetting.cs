namespace Cellora.Quests;

/// <summary>An offer of a season: a step of its series, or one that stands alone.</summary>
sealed class StepIAPSetting
{
    /// <summary>The item's id in the store's catalogue.</summary>
    public string ItemName = "";

    /// <summary>It is sold as long as the season lasts; its own period doesn't count.</summary>
    public bool UseEventPeriod;
    public bool HasPeriod;
    public string StartDate = "0101";
    public string EndDate = "1231";
    public bool ShouldShowPopup;
    public bool ShouldBuyOnce = true;

    // For its tile in the shop and its popup.
    public string BGSprite_Store = "";
    public string IconSprite = "";
    public string Title = "";
    public string MainText_Store = "";
    public string SubText = "";
    public string ChangedReward = "";
}
