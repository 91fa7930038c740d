using System.Runtime.CompilerServices;

namespace Cellora.Bench;

/// <summary>What the guard adds to a call: the same small method with and without it.</summary>
static class GuardCost
{
    const int Calls = 100_000;

    /// <summary>Taken in turns, so that the runtime has compiled both for good and the machine treats them alike.</summary>
    const int Turns = 10;

    static int limit = int.MaxValue;

    public static void Run()
    {
        R7NLogger.OnRuntimeMethodLoad();
        var (plain, guarded, allocated) = (double.MaxValue, double.MaxValue, 0L);
        for (var turn = 0; turn < Turns; turn++)
        {
            plain = Math.Min(plain, Measure.Nanoseconds(Calls, () => { for (var i = 0; i < Calls; i++) Plain(i); }));
            var before = GC.GetAllocatedBytesForCurrentThread();
            guarded = Math.Min(guarded, Measure.Nanoseconds(Calls, () => { for (var i = 0; i < Calls; i++) Guarded(i); }));
            allocated = GC.GetAllocatedBytesForCurrentThread() - before;
        }

        Measure.Print("plain call", plain, "ns");
        Measure.AtMost(5, "added by the guard", guarded - plain, "ns");
        Measure.AtMost(0, "memory of a guarded call", allocated / Calls, "bytes");
    }

    [MethodImpl(MethodImplOptions.NoInlining)]
    static int Plain(int value) => Check(value);

    [Guarded, MethodImpl(MethodImplOptions.NoInlining)]
    static int Guarded(int value) => Check(value);

    static int Check(int value) => value < limit ? value : throw new ArgumentOutOfRangeException(nameof(value));
}
