namespace Cellora;

/// <summary>
/// What the game needs of an Android phone: the plugins that it has there, and a few things of the system. What the phone can't
/// do throws.
/// </summary>
interface IAndroid
{
    static IAndroid() => App.Resetting += () => Current = null;

    /// <summary>A desktop has none; tests bring their own.</summary>
    static IAndroid? Current { get; set; }

    /// <summary>None before the game's screen is there.</summary>
    IActivity? CurrentActivity { get; }

    /// <summary>For what can't go on without it.</summary>
    IActivity Activity => CurrentActivity ?? throw new InvalidOperationException("currentActivity is null");

    int ApiLevel { get; }

    int CameraCount { get; }

    /// <summary>Of the player's locale, like <see cref="Language"/>. It may name only one of them.</summary>
    string? Country { get; }

    string? Language { get; }

    ICorvaneext MakePlugin();

    IAnrWatchdog MakeWatchdog();

    /// <summary>None when no web view is installed.</summary>
    string? GetWebViewVersion();
}
