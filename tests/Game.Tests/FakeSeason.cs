namespace Cellora.Game.Tests;

sealed class FakeSeason : ISeason
{
    public bool IsEventSeason { get; set; }

    public string? FindClip(string clipName) => null;
}
