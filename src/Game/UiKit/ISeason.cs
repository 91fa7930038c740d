namespace Cellora;

/// <summary>What board, widgets and sounds ask of the season.</summary>
interface ISeason
{
    static Link<ISeason> Link { get; } = new();

    /// <summary>With its theme or without.</summary>
    static bool IsRunning => Link.Other is { IsEventSeason: true };

    /// <summary>A season is running and its theme is switched on.</summary>
    static bool IsOn => Link.Other is { IsEventSeason: true, IsToggleOn: true };

    /// <summary>The look of the game: the season's while it is on, else the usual one.</summary>
    static SeasonLook Theme => IsOn ? Running : SeasonLook.Usual;

    /// <summary>The look of what belongs to the season even when its theme is off, such as its offers.</summary>
    static SeasonLook Running => Link.Other?.Look ?? SeasonLook.Usual;

    bool IsEventSeason { get; }

    bool IsToggleOn { get; }

    SeasonLook? Look { get; }

    /// <summary>The season's clip for a usual one, if it has any.</summary>
    string? FindClip(string clipName);
}
