namespace Cellora.Engine;

/// <summary>Keys and mouse buttons in one list. A key that writes a character has that character's code.</summary>
public enum Key
{
    None = 0,
    Backspace = 8,
    Tab = 9,
    Enter = 13,
    Escape = 27,
    Space = 32,
    Quote = '\'',
    Comma = ',',
    Minus = '-',
    Period = '.',
    Slash = '/',
    D0 = '0', D1, D2, D3, D4, D5, D6, D7, D8, D9,
    Semicolon = ';',
    Equals = '=',
    LeftBracket = '[',
    Backslash = '\\',
    RightBracket = ']',
    BackQuote = '`',
    A = 'a', B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    Delete = 127,

    Up = 256, Down, Right, Left,
    Insert, Home, End, PageUp, PageDown,
    F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
    LeftShift, RightShift,
    LeftControl, RightControl,
    LeftAlt, RightAlt,
    /// <summary>The command key of a Mac, the logo key elsewhere.</summary>
    LeftCommand, RightCommand,

    Mouse0 = 323,
    Mouse1,
    Mouse2,
}
