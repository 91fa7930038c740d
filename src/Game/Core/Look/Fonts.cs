namespace Cellora;

/// <summary>The letters of the interface by their role. Nothing is written smaller than these.</summary>
static class Fonts
{
    /// <summary>Headlines, the number of a level, Play.</summary>
    public static readonly Font Headline = new(44, 700);

    /// <summary>Titles of screens and panels, main buttons.</summary>
    public static readonly Font Title = new(32, 700);

    /// <summary>Names, counters and tool buttons.</summary>
    public static readonly Font Name = new(24, 700);

    /// <summary>What a field or a switch is called; toasts.</summary>
    public static readonly Font Strong = new(24, 600);

    public static readonly Font Body = new(24, 500);

    public static readonly Font Caption = new(20, 500);

    /// <summary>Labels and badges.</summary>
    public static readonly Font Badge = new(20, 700);
}
