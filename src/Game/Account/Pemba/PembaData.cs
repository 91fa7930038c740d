namespace Cellora.Account;

/// <summary>What one account has bought in one of our games.</summary>
sealed class PembaData
{
    public string? userId;

    /// <summary>Names the game.</summary>
    public string? repoId;
    public bool isRich;
    public int purchaseCount;
    public float purchaseSum;
    public string? lastPurchaseItem;
    public Dictionary<string, object?>? dataMap;
    public DateTime createdAt;
    public DateTime updatedAt;
    public DateTime lastPurchaseAt;
}
