namespace Cellora.Engine;

static class PointerEvents
{
    internal static void Dispatch() { }
    internal static void Reset() { }
}
