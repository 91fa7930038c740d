namespace Cellora.Services;

/// <summary>Steps of the game service. None is worth disturbing a game for: a failure is a warning that names the step.</summary>
static class Attempt
{
    public static bool To(string step, Action action) => To(step, false, () =>
    {
        action();
        return true;
    });

    public static T To<T>(string step, T failure, Func<T> action)
    {
        try
        {
            return action();
        }
        catch (Exception exception)
        {
            R7NLogger.LogWarning($"{step} failed: {exception}");
            return failure;
        }
    }
}
