namespace Cellora.Analytics;

/// <summary>What is gathered while a level is played. The members have the names under which they are stored.</summary>
sealed class ClearInfoDataMain
{
    public int earnMoveCount;
    public int continueCount;
    public string? assetBundleVersion;
    public string? dynamicDifficulty;

    /// <summary>Set at a pause: when a saved record is sent, the present stage is another one.</summary>
    public string? stageName;
    public string? narrowness;
    public List<string> usedItems = [];

    /// <summary>Each once.</summary>
    public List<string> inventoryItems = [];
    public string? failReason;
    public string? customData = "";
}
