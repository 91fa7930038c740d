namespace Cellora.Teams;

/// <summary>Who has answered a request for lives, as the log keeps it.</summary>
readonly record struct ChatExtraData(List<string>? sender);
