/*
 * Keeps timers by key in a cache in front of the preferences. SetTimer creates or restarts a
 * timer, tells the listeners of its key and then stores it. TryGetTimer asks the cache first and
 * reads the preferences only on a miss. Listeners join by being put into the public Listeners
 * sets. A reset of the app empties the cache and the listeners here, but not the stored records.
 */
using System.Diagnostics.CodeAnalysis;
using System.Globalization;
using System.Text.Json;

namespace Cellora.Teams;

/// <summary>Timers by name, kept in the preferences.</summary>
[Guarded]
static partial class LocalTimerManager
{
    /// <summary>
    /// Fractions of a second are dropped, so a timer that is loaded again may differ slightly from
    /// the one that was saved.
    /// </summary>
    const string TimerDateFormat = "yyyy/MM/dd HH:mm:ss";

    /// <summary>A timer that is listened to is read three times a second.</summary>
    static readonly Dictionary<string, TeamTimer> cachedTimers = [];

    static LocalTimerManager() => App.Resetting += () =>
    {
        cachedTimers.Clear();
        Listeners.Clear();
    };

    public static Dictionary<string, HashSet<ITimerListener>> Listeners { get; } = [];

    /// <summary>It runs from now until that time in UTC.</summary>
    public static TeamTimer? SetTimer(string key, DateTime destTime)
    {
        // A cached timer is changed in place, so whoever holds it sees the new end.
        if (cachedTimers.TryGetValue(key, out var timer))
            timer.Update(destTime);
        else
            timer = cachedTimers[key] = new(destTime);

        // The set is copied first, so that a listener may change it while it is being called.
        foreach (var listener in Listeners.GetValueOrDefault(key)?.ToArray() ?? [])
        {
            (listener as ITimerAddListener)?.OnTimerAdded(key, timer);
            (listener as ITimerEndListener)?.IsEventInvoked = false;
        }
        SaveTimer(key, timer);
        return timer;
    }

    /// <summary>
    /// Only a timer that was found is cached; a missing or damaged record is read again at the next
    /// call.
    /// </summary>
    public static bool TryGetTimer(string key, [NotNullWhen(true)] out TeamTimer? timer)
    {
        if (!cachedTimers.TryGetValue(key, out timer) && LoadTimer(key) is { } stored)
            timer = cachedTimers[key] = stored;
        return timer is not null;
    }

    public static void RemoveTimer(string key)
    {
        // Both must go, or the next TryGetTimer would bring the timer back from the preferences.
        cachedTimers.Remove(key);
        Preferences.Delete(key);
    }

    static void SaveTimer(string key, TeamTimer timer)
    {
        Preferences.Set(key, Json.Write(new SerializedTimer(Write(timer.StartTime), Write(timer.DestTime))));
        Preferences.Save();
    }

    /// <summary>A damaged record is no timer, and is left where it is.</summary>
    static TeamTimer? LoadTimer(string key)
    {
        if (Preferences.GetText(key) is not { Length: > 0 } text)
            return null;
        try
        {
            var stored = Json.Read<SerializedTimer>(text);
            return Read(stored?.startTimeString) is { } start && Read(stored?.destTimeString) is { } end ? new(start, end) : null;
        }
        catch (JsonException damage)
        {
            Debugger.Error(damage.Message);
            return null;
        }
    }

    static string Write(DateTime time) => time.ToString(TimerDateFormat, CultureInfo.InvariantCulture);

    /// <summary>
    /// Null or another layout gives null instead of an exception. The time read has no kind, but
    /// counts as UTC.
    /// </summary>
    static DateTime? Read(string? text) =>
        DateTime.TryParseExact(text, TimerDateFormat, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time)
            ? time
            : null;

    /// <summary>Lets a timer that is over run again, until the player's next midnight.</summary>
    public sealed class TomorrowTimerListener : ITimerEndListener
    {
        public bool IsEventInvoked { get; set; }

        /// <summary>
        /// The offset is the one valid at that midnight, not now, which matters when the clocks
        /// change in between. At two hours ahead of UTC, local 00:00 becomes 22:00 of the day
        /// before.
        /// </summary>
        public void OnTimerEnd(string timerKey, TeamTimer timer) =>
            SetTimer(timerKey, DateTimeWrapper.Tomorrow - Clock.Wall.LocalTimeZone.GetUtcOffset(DateTimeWrapper.Tomorrow));
    }

    sealed record SerializedTimer(string? startTimeString, string? destTimeString);
}
