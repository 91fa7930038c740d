using System.Diagnostics;

namespace Cellora;

/// <summary>Checks of arguments and state that log instead of throwing.</summary>
[StackTraceHidden]
public static class Assertion
{
    /// <summary>Logs an error when the condition doesn't hold, and answers <see cref="R7NConstants.Fail"/> then.</summary>
    public static int Check(bool condition, string message = "")
    {
        if (condition)
            return R7NConstants.Success;
        R7NLogger.LogError(message);
        return R7NConstants.Fail;
    }
}
