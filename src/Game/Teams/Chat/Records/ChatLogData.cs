namespace Cellora.Teams;

/// <summary>A line as the server sends it. Its text is the context.</summary>
readonly record struct ChatLogData(
    string? _id,
    string? teamId,
    string? type,
    string? subType,
    string? userId,
    [property: OthersText(OthersTextAttribute.Name)] string? userName,
    [property: OthersText(OthersTextAttribute.Line)] string? context,
    string? extra,
    List<string>? senders,
    DateTime? createdAt,
    DateTime? updatedAt,
    string? giftId,
    bool canReceiveReward,
    Dictionary<string, int>? reward)
{
    /// <summary>In the log, who has given a life is kept as JSON in the extra.</summary>
    public ChatLogData WithStoredSenders() =>
        JsonValidator.Validate(extra) ? this with { senders = Json.Read<ChatExtraData>(extra!).sender } : this;
}
