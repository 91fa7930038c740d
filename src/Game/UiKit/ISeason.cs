namespace Cellora;

/// <summary>What board, widgets and sounds ask of the season.</summary>
interface ISeason
{
    static Link<ISeason> Link { get; } = new();

    /// <summary>A season is running and its theme is switched on.</summary>
    static bool IsOn => Link.Other is { IsEventSeason: true };

    bool IsEventSeason { get; }

    /// <summary>The season's clip for a usual one, if it has any.</summary>
    string? FindClip(string clipName);
}
