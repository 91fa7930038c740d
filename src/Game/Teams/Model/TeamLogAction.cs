namespace Cellora.Teams;

/// <summary>The names go to the analytics as they are spelt here.</summary>
enum TeamLogAction { Join, Leave, Decline, Kick, Promote, Edit, Create, Chat, Ask_Lives, Help, Team_reward }
