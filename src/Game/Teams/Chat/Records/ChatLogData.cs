namespace Cellora.Teams;

/// <summary>A line as the server sends it. Its text is the context; the extra is the JSON of a <see cref="ChatExtraData"/>.</summary>
readonly record struct ChatLogData(
    string? _id,
    string? teamId,
    string? type,
    string? subType,
    string? userId,
    string? userName,
    string? context,
    string? extra,
    List<string>? senders,
    DateTime? createdAt,
    DateTime? updatedAt,
    string? giftId,
    bool canReceiveReward,
    Dictionary<string, int>? reward);
