using System.Diagnostics;
using System.Runtime.InteropServices;

namespace Cellora.Bench;

/// <summary>How long the calling thread has worked. Only Linux tells; elsewhere it is the clock.</summary>
static partial class ThreadTime
{
    const int ThisThread = 3;

    public static double Milliseconds => OperatingSystem.IsLinux() && ReadClock(ThisThread, out var time) == 0
        ? time.Seconds * 1e3 + time.Nanoseconds / 1e6
        : Stopwatch.GetElapsedTime(0).TotalMilliseconds;

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out Moment time);

    readonly record struct Moment(long Seconds, long Nanoseconds);
}
