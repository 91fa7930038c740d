namespace Cellora.Engine;

/// <summary>Keys that were held when something was typed.</summary>
[Flags]
enum Modifiers
{
    None = 0,
    Shift = 1,
    /// <summary>The control key, or the command key of a Mac.</summary>
    Control = 2,
    Alt = 4,
}
