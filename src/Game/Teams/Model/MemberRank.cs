namespace Cellora.Teams;

/// <summary>From lowest to highest. Whoever is awaiting has asked to join a private team, and is no member yet.</summary>
enum MemberRank { None, Awaiting, Member, CoLeader, Leader }
