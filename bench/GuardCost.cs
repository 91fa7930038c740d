using System.Runtime.CompilerServices;

namespace Cellora.Bench;

/// <summary>What the guard adds to a call: the same small method with and without it.</summary>
static class GuardCost
{
    const int Calls = 100_000;

    static int limit = int.MaxValue;

    public static void Run()
    {
        R7NLogger.OnRuntimeMethodLoad();
        var plain = Measure.Nanoseconds(Calls, () => { for (var i = 0; i < Calls; i++) Plain(i); });
        var allocated = GC.GetAllocatedBytesForCurrentThread();
        var guarded = Measure.Nanoseconds(Calls, () => { for (var i = 0; i < Calls; i++) Guarded(i); });
        allocated = GC.GetAllocatedBytesForCurrentThread() - allocated;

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
