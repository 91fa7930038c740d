namespace Cellora.Engine;

public static class Tweens
{
    internal static void Step() { }
    internal static void Reset() { }
}
