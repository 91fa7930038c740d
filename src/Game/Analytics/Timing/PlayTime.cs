namespace Cellora.Analytics;

/// <summary>
/// The time that the game was in sight, over all runs. It is stored under the key whenever a session ends. Game time stands still
/// while nobody can play: the real one goes on in a computer that sleeps, and no system tells the game of that.
/// </summary>
sealed class PlayTime(string key) : IApplicationEventListener
{
    double countedUpTo;

    public int CallbackOrder => 0;

    public float GetTotalSeconds() => (float)(Preferences.GetFloat(key) + Clock.Time - countedUpTo);

    public void Start()
    {
        ApplicationEventHelper.AddListener(this);
        countedUpTo = Clock.Time;
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationPause(bool paused)
    {
        if (!paused)
            return;
        Saved.Set(key, GetTotalSeconds());
        countedUpTo = Clock.Time;
    }

    public void OnApplicationQuit() { }
}
