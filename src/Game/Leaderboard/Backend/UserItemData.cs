namespace Cellora.Leaderboard;

class UserItemData : IResponseItemData
{
    public string? userId;
    [OthersText(OthersTextAttribute.Name)]
    public string? name;

    /// <summary>Stars. The second score is not used.</summary>
    public int score1;
    public int score2;
    public string? country;

    /// <summary>The service puts the player's team in here, as "teamInfo".</summary>
    public Dictionary<string, object?>? metaData;
    public Dictionary<string, int>? commonInt;
    public Dictionary<string, float>? commonFloat;
    public Dictionary<string, string>? commonString;
}
