using System.Numerics;

namespace Cellora.Gallery;

/// <summary>
/// One thing that the wild player does, or that befalls the game. It only says what: whoever drives the game carries it out.
/// Places are pixels of the window, y up.
/// </summary>
abstract record WildEvent
{
    /// <summary>Seconds that pass after it. Without any, the next one falls into whatever this one has set moving.</summary>
    public float Rest { get; init; }

    /// <param name="On">The text or name of what lies there.</param>
    public sealed record Click(Vector2 At, string On, int Times = 1) : WildEvent;

    /// <param name="Interruption">Happens while the button is held.</param>
    public sealed record Drag(Vector2 From, Vector2 To, WildEvent? Interruption = null) : WildEvent;

    public sealed record Wheel(Vector2 At, int Notches) : WildEvent;

    public sealed record Press(Key Key, Key With = Key.None) : WildEvent;

    /// <summary>A line break is the enter key.</summary>
    public sealed record Write(string Text) : WildEvent;

    public sealed record Idle : WildEvent;

    public sealed record Resize(int Width, int Height) : WildEvent;

    /// <summary>The window is minimised for so long.</summary>
    public sealed record Pause(float Seconds) : WildEvent;

    /// <summary>The calendar jumps, forwards or backwards.</summary>
    public sealed record MoveDays(double Days) : WildEvent;

    public sealed record Server(ServerHealth Health) : WildEvent;

    /// <summary>Somebody else does something in the player's team, or in one that he might join.</summary>
    public sealed record Neighbour(int Luck) : WildEvent;

    /// <summary>The game ends, unless it has done so by itself, and starts again.</summary>
    /// <param name="IsKilled">It gets no chance to say goodbye.</param>
    /// <param name="OnOtherDevice">The player goes on at his other computer.</param>
    public sealed record Restart(bool IsKilled = false, bool OnOtherDevice = false) : WildEvent;
}
