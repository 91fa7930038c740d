namespace Cellora.Teams;

/// <summary>A line of the team chat. Copies share the list and the map.</summary>
struct ChatMessage
{
    public DateTime SendTime { get; set; }

    public string? UId { get; set; }

    /// <summary>In a request for lives or to join: who asks.</summary>
    public string? SenderId { get; set; }

    public string? TeamId { get; set; }

    /// <summary>The sender's name.</summary>
    public string? Sender { get; set; }

    public string? Message { get; set; }

    public ChatType Type { get; set; }

    public ChatSubType SubType { get; set; }

    /// <summary>In a request for lives: who has given one so far.</summary>
    public List<string>? HeartSenderIdList { get; set; }

    public string? GiftId { get; set; }

    /// <summary>In a gift: the player has not collected it yet.</summary>
    public bool CanReceiveReward { get; set; }

    /// <summary>In a gift: how many of each item.</summary>
    public Dictionary<string, int>? Reward { get; set; }
}
