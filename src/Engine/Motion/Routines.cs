using System.Collections;

namespace Cellora.Engine;

static class Routines
{
    internal static Routine Start(Component owner, IEnumerator steps) => new();
    internal static void StopAll(Component owner) { }
    internal static void Step() { }
    internal static void StepEndOfFrame() { }
    internal static void Reset() { }
}
