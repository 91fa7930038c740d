namespace Cellora;

// How much the player plays.
partial class Profile
{
    const int FpsSamples = 120;

    static readonly Queue<float> fpsHistory = [];
    static double sessionStartTime;
    static double extraDailySessionTime;

    /// <summary>Seconds since the start, or since the player last came back.</summary>
    public static float ElapseTime => (float)(Clock.Time - sessionStartTime);

    /// <summary>Seconds played today. Each look adds the time since the last one and stores it.</summary>
    public static float DailySessionTime
    {
        get
        {
            var isSameDay = Preferences.GetText("DailySessionDate") == Today && Preferences.Has("DailySessionTime");
            var total = isSameDay ? Preferences.GetFloat("DailySessionTime") + (float)(Clock.Time - extraDailySessionTime) : ElapseTime;
            Preferences.Set("DailySessionDate", Today);
            Saved.Set("DailySessionTime", total);
            UpdateExtraDailySessionTime();
            return total;
        }
    }

    public static int DailySessionCount
    {
        get
        {
            if (Preferences.GetText("DailySessionCountDate") != Today)
            {
                Preferences.Set("DailySessionCountDate", Today);
                Saved.Set("DailySessionCount", 0);
            }
            return Preferences.GetInt("DailySessionCount");
        }
        set => Saved.Set("DailySessionCount", value);
    }

    /// <summary>Seconds of all sessions, this one included.</summary>
    public static float AccumSessionTime
    {
        get => Preferences.GetFloat("AccumSessionTime") + ElapseTime;
        set => Saved.Set("AccumSessionTime", value);
    }

    public static int AccumSessionCount
    {
        get => Preferences.GetInt("AccumSessionCount");
        set => Saved.Set("AccumSessionCount", value);
    }

    public static float UsedMemory => NativeInterface.GetUsedMemoryByMegabytes();

    /// <summary>The mean of the last minutes; beyond any limit as long as nothing was measured.</summary>
    public static float FPS => fpsHistory.Count > 0 ? fpsHistory.Average() : 1e9f;

    public static void UpdateSessionStartTime() => sessionStartTime = Clock.Time;

    public static void UpdateExtraDailySessionTime() => extraDailySessionTime = Clock.Time;

    public static void UpdateFPSHistory(float fps)
    {
        fpsHistory.Enqueue(fps);
        if (fpsHistory.Count > FpsSamples)
            fpsHistory.Dequeue();
    }
}
