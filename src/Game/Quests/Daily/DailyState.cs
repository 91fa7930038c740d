namespace Cellora.Quests;

/// <summary>How far the player is in one of today's modes.</summary>
readonly record struct DailyState(bool IsLocked, int Solved, int Count)
{
    public bool IsCleared => Solved >= Count;
}
