namespace Cellora.Teams;

/// <summary>A text frame, and the binary ones that follow it. Without a payload it could not be written.</summary>
readonly record struct OutgoingPacket(string? Payload, List<byte[]>? Attachments = null);
