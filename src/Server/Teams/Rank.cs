namespace Cellora.Server;

/// <summary>What a player is to a team, from least to most. The numbers are stored.</summary>
enum Rank { None, Awaiting, Member, CoLeader, Leader }
