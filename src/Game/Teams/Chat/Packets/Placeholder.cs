namespace Cellora.Teams;

/// <summary>Stands in the JSON for bytes that follow in a frame of their own.</summary>
readonly record struct Placeholder(bool _placeholder, int num);
