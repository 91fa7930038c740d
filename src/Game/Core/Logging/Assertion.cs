using System.Diagnostics;

namespace Cellora;

/// <summary>Checks of arguments and state that log instead of throwing.</summary>
[StackTraceHidden]
static class Assertion
{
    public static void Check(bool condition, string message = "")
    {
        if (!condition)
            R7NLogger.LogError(message);
    }
}
