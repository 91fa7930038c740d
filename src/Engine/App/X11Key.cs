namespace Cellora.Engine;

/// <summary>What X11 tells of a key, in its order, up to the key's code.</summary>
readonly record struct X11Key(
    int Type, nuint Serial, int IsSent, nint Display, nuint Window, nuint Root, nuint Child, nuint Time,
    int X, int Y, int RootX, int RootY, uint Held, uint Code)
{
    public const int Press = 2;
}
