namespace Cellora.Account;

/// <summary>How the online modules wait for each other: they look once a second of game time, fifteen times.</summary>
static class PatientWait
{
    const int Looks = 15;

    /// <param name="name">Begins the lines in the log.</param>
    /// <param name="timeoutName">Names the wait in the line that tells of giving up.</param>
    public static async Task<bool> Until(Func<bool> isReady, string name, string timeoutName)
    {
        for (var look = 0; look < Looks; look++)
        {
            if (isReady())
            {
                R7NLogger.Log($"{name} : wait complete");
                return true;
            }
            R7NLogger.Log($"{name} : wait ..");
            await Frames.Delay(1);
        }
        R7NLogger.Log($"--------------------- {timeoutName} : timeout !!");
        return false;
    }
}
