namespace Cellora.Teams;

/// <summary>What a system line tells of.</summary>
enum ChatSubType { None, Join, Leave, Kicked, AcceptJoin, Promote, Demote, Premium }
