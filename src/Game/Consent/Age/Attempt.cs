namespace Cellora.Consent;

/// <summary>How the age signals treat a failure: it is a warning that says where it happened, and reaches no caller.</summary>
static class Attempt
{
    /// <summary>False when it failed.</summary>
    public static bool Run(Action work, string warning = "")
    {
        try
        {
            work();
            return true;
        }
        catch (Exception exception)
        {
            R7NLogger.LogWarning(warning + exception);
            return false;
        }
    }

    /// <summary>Each listener by itself, so that one that fails hides a minor from no other.</summary>
    public static void Tell<T>(Action<T>? listeners, T value, string warning) =>
        listeners.Each(listener => Run(() => listener(value), warning));
}
