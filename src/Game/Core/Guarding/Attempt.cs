namespace Cellora;

/// <summary>For a step that is not worth disturbing the game for: its failure is a warning, and reaches no caller.</summary>
static class Attempt
{
    /// <summary>False when it failed. The warning names the step.</summary>
    public static bool To(string step, Action work) => Run(work, $"{step} failed: ");

    public static T To<T>(string step, T failure, Func<T> work)
    {
        var result = failure;
        To(step, () => result = work());
        return result;
    }

    /// <summary>False when it failed. The warning begins with these words.</summary>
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

    /// <summary>Each listener by itself, so that one that fails keeps the news from no other.</summary>
    public static void Tell<T>(Action<T>? listeners, T value, string warning) =>
        listeners.Each(listener => Run(() => listener(value), warning));
}
