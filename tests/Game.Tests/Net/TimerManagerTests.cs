/*
 * Checks how TimerManager lengthens, replaces and ends timers and which events its listeners hear.
 * The manager is a single shared instance, so the constructor gives it a new Store before each
 * test, and the tests read the saved start and end straight from there under the key 1 of heart.
 * Timers end by game time, moved by Time.Advance or, where listeners have to be called, by the
 * frames of Pass.
 */
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class TimerManagerTests : GameTest
{
    static readonly TimerType heart = new(1, "Heart");

    readonly Store store = [];
    readonly TimerManager timers = TimerManager.Instance;

    public TimerManagerTests() => timers.Initialize(store);

    [Fact]
    public void A_running_timer_grows_and_an_ended_one_starts_anew()
    {
        var start = Clock.UtcNow;
        timers.AddTimer(heart, 1);
        Time.Advance(10);
        timers.AddTimerSecond(heart, 30);
        // One minute plus 30 seconds: the running timer keeps its start and only its end moves.
        Assert.Equal((start, start.AddSeconds(90)), store[1]);

        Time.Advance(100);
        timers.AddTimerSecond(heart, 30);
        // 110 seconds have passed and the timer ended at 90, so the 30 seconds begin a new one
        // that lasts from 110 to 140. Setting the end to 115 shortens it, which is carried out but
        // logged as a warning.
        timers.AddTimer(heart, start.AddSeconds(115));
        Assert.Equal((start.AddSeconds(110), start.AddSeconds(115)), store[1]);
        Assert.Contains("AddTimer Heart savedTime", Assert.Single(Warnings));
        Assert.True(timers.IsRunning(heart));

        Time.Advance(6);
        Assert.Equal((false, default), (timers.IsRunning(heart), timers.GetEndTime(heart)));
    }

    [Fact]
    public void Each_end_is_told_once_whatever_other_listeners_do()
    {
        var (added, ticks, ends, key) = (0, 0, 0, 0);
        ExpectError("listener");
        // This listener is added first and throws, so the ones after it are reached only if the
        // manager catches and logs the failure.
        timers.AddListener(heart, TimerEventType.TimerRunning, (_, _) => throw new InvalidOperationException("listener"));
        // Counts only if the timer already runs when the event arrives, so it has to be saved
        // before its listeners are told.
        timers.AddListener(heart, TimerEventType.TimerAdded, (_, _) => added += timers.IsRunning(heart) ? 1 : 0);
        timers.AddListener(heart, TimerEventType.TimerEnd, (_, _) => ends++);
        key = timers.AddListener(heart, TimerEventType.TimerRunning, (_, _) =>
        {
            ticks++;
            // Removes itself while the manager is calling the listeners. This must not disturb the
            // others and explains the single tick in two rounds.
            timers.RemoveListener(heart, key);
        });
        Pass(0.5f);

        for (var round = 0; round < 2; round++)
        {
            timers.AddTimerSecond(heart, 1);
            // Sets the end the timer already has, which must not be told as another TimerAdded.
            timers.AddTimer(heart, timers.GetEndTime(heart));
            Pass(3);
        }
        Assert.Equal((2, 1, 2), (added, ticks, ends));
    }

    sealed class Store : Dictionary<int, (DateTime start, DateTime end)>, ITimerDataSource
    {
        public bool GetTimer(int key, out DateTime start, out DateTime end)
        {
            (start, end) = this.GetValueOrDefault(key);
            // For an unknown key both times are the default DateTime, and only this result tells
            // that there is no timer.
            return ContainsKey(key);
        }

        public void SaveTimer(int key, DateTime start, DateTime end) => this[key] = (start, end);

        public void ClearTimer(int key) => Remove(key);
    }
}
