namespace Cellora.Quests;

/// <summary>An item that a season sells in the place of a usual one.</summary>
sealed class SaleIAPSetting
{
    public string BeforeIAPKey = "";
    public string AfterIAPKey = "";
    public bool HasPeriod;
    public string StartDate = "0101";
    public string EndDate = "1231";
}
