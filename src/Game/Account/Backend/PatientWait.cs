namespace Cellora.Account;

/// <summary>How the online modules wait for each other: they look once a second of game time, fifteen times.</summary>
static class PatientWait
{
    const int Looks = 15;

    /// <param name="name">Begins the lines in the log.</param>
    /// <param name="timeoutName">Names the wait in the line that tells of giving up.</param>
    /// <param name="isWorthALook">Cuts a second short. It is asked in every frame, so it must log nothing.</param>
    public static async Task<bool> Until(Func<bool> isReady, string name, string timeoutName, Func<bool>? isWorthALook = null)
    {
        for (var look = 0; look < Looks; look++)
        {
            if (isReady())
            {
                R7NLogger.Log($"{name} : wait complete");
                return true;
            }
            R7NLogger.Log($"{name} : wait ..");
            var nextLook = Clock.Time + 1;
            await Frames.Until(() => Clock.Time >= nextLook || isWorthALook?.Invoke() == true);
        }
        R7NLogger.Log($"--------------------- {timeoutName} : timeout !!");
        return false;
    }
}
