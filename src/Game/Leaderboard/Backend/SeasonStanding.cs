/*
 * Holds what SeasonPlayer and SeasonTopPlayer have in common.
 */
namespace Cellora.Leaderboard;

/// <summary>What a player has reached in one season.</summary>
abstract class SeasonStanding : IResponseItemData
{
    public string? userId;
    public string? seasonId;
    public string? country;

    [OthersText(OthersTextAttribute.Name)]
    public string? name;

    public int score;
    /// <summary>
    /// Stays at the time of creation if the answer has no value for it.
    /// </summary>
    public DateTime scoreUpdatedAt = Clock.Now;
    public Dictionary<string, object?>? metaData;
    public DateTime createdAt = Clock.Now;
    public DateTime updatedAt = Clock.Now;
    /// <summary>
    /// Null means that the answer didn't say.
    /// </summary>
    public bool? banned;
}
