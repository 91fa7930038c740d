namespace Cellora.Net;

/// <summary>Something from the catalogue that can be given, and what one of it puts into the wallet.</summary>
sealed record GiftItem(string Id, string? Name, IReadOnlyList<(string itemId, int count)> Rewards);
