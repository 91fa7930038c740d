namespace Cellora.Engine;

/// <summary>All clocks of the game. They change once a frame, so everything in a frame agrees on the time.</summary>
public static class Clock
{
    /// <summary>A frame never moves game time further than this: after a stall, things go on instead of jumping.</summary>
    public const float LongestFrame = 0.33f;

    /// <summary>
    /// Seconds after which the time zone is read anew. .NET reads it once, but a laptop travels, and learns where it is only some
    /// time after it wakes. It is read while nothing moves, as on some systems .NET then searches all zones for several frames.
    /// </summary>
    const float ZoneSeconds = 60;

    static double time;
    static double unscaledTime;
    static double zoneRead;
    static readonly TimeProvider system = new SystemTime();
    static TimeProvider wall = system;
    static long started = system.GetTimestamp();

    /// <summary>Seconds of game time since the start: stands still at time scale 0 and while the game is paused.</summary>
    public static double Time => time;

    /// <summary>Game time that this frame took.</summary>
    public static float Delta { get; private set; }

    /// <summary>Seconds of all frames since the start, whatever the time scale.</summary>
    public static double UnscaledTime => unscaledTime;

    /// <summary>What this frame really took, never capped.</summary>
    public static float UnscaledDelta { get; private set; }

    /// <summary>Seconds since the start, those of a sleeping computer too. Read live and from any thread.</summary>
    public static double RealTime => wall.GetElapsedTime(started).TotalSeconds;

    public static int Frame { get; private set; }

    public static float Scale { get; set; } = 1;

    public static DateTime Now => wall.GetLocalNow().DateTime;

    public static DateTime UtcNow => wall.GetUtcNow().UtcDateTime;

    /// <summary>Where wall clock and real time come from; tests hand in their own.</summary>
    public static TimeProvider Wall
    {
        get => wall;
        set => (wall, started) = (value, value.GetTimestamp());
    }

    internal static void Advance(float seconds)
    {
        UnscaledDelta = seconds;
        Delta = App.IsPaused ? 0 : Math.Min(seconds, LongestFrame) * Math.Max(Scale, 0);
        unscaledTime += UnscaledDelta;
        time += Delta;
        Frame++;
        if (unscaledTime - zoneRead >= ZoneSeconds && App.IsCalm)
            ForgetZone();
    }

    /// <summary>Also when the player comes back to the window: some pages never stand still.</summary>
    internal static void ForgetZone()
    {
        zoneRead = unscaledTime;
        TimeZoneInfo.ClearCachedData();
    }

    internal static void Reset()
    {
        (time, unscaledTime, zoneRead, Delta, UnscaledDelta, Frame, Scale) = (0, 0, 0, 0, 0, 0, 1);
        Wall = system;
    }
}
