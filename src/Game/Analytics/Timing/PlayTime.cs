namespace Cellora.Analytics;

/// <summary>The time that the game was in sight, over all runs. It is stored under the key whenever a session ends.</summary>
sealed class PlayTime(string key) : IApplicationEventListener
{
    readonly ChanceClock stopwatch = new();

    public int CallbackOrder => 0;

    public float GetTotalSeconds() => Preferences.GetFloat(key) + (float)stopwatch.GetSeconds();

    public void Start()
    {
        ApplicationEventHelper.AddListener(this);
        stopwatch.WorkOn();
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationPause(bool paused)
    {
        if (paused)
        {
            Saved.Set(key, GetTotalSeconds());
            stopwatch.ResetAll();
        }
        else
            stopwatch.WorkOn();
    }

    public void OnApplicationQuit() { }
}
