namespace Cellora.Teams;

/// <summary>A switch for developers.</summary>
/// <param name="hasChatRequestTrouble">The chat log is never asked for, so the chat starts empty.</param>
record struct TeamDBTestOption(bool hasChatRequestTrouble);
