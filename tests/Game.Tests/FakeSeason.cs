namespace Cellora.Game.Tests;

sealed class FakeSeason : ISeason
{
    public bool IsEventSeason { get; set; }

    public bool IsToggleOn { get; set; } = true;

    public SeasonLook? Look { get; set; }

    public string? FindClip(string clipName) => null;
}
