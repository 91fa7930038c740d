namespace Cellora.Analytics;

/// <summary>What is reported of an offer.</summary>
sealed class ChanceInfo
{
    public string classification = "";
    public string status = "";
    public string how = "";
    public string where = "";
    public string detailLocation = "";

    /// <summary>Seconds in which the player looked at the offer.</summary>
    public string chanceTime = "";
    public string userCondition = "";

    /// <summary>Seconds from taking it to the outcome.</summary>
    public string holdingTime = "";
}
