using System.Runtime.InteropServices;

namespace Cellora.Engine;

/// <summary>The system's clocks. Unlike .NET's own, its timestamps also count the time for which the computer sleeps.</summary>
sealed partial class SystemTime : TimeProvider
{
    const long NanosecondsPerSecond = 1_000_000_000;

    // The clock that nobody can set and that no sleep stops has another number on each system. On Windows it is .NET's own.
    const int LinuxBootTime = 7;
    const int MacMonotonic = 6;

    static readonly int? clock = OperatingSystem.IsLinux() ? LinuxBootTime : OperatingSystem.IsMacOS() ? MacMonotonic : null;

    public override long TimestampFrequency => clock is null ? base.TimestampFrequency : NanosecondsPerSecond;

    public override long GetTimestamp() =>
        clock is { } number && ReadClock(number, out var time) == 0
            ? time.Seconds * NanosecondsPerSecond + time.Nanoseconds
            : base.GetTimestamp();

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int number, out Reading time);

    readonly record struct Reading(nint Seconds, nint Nanoseconds);
}
