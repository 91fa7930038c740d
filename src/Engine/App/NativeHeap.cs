using System.Runtime.InteropServices;

namespace Cellora.Engine;

/// <summary>
/// Pictures and textures live on the heap of the C library. The GNU one keeps a heap for each thread that has painted,
/// and holds on to what was freed: after an evening, a fifth of the game's memory. Other systems need none of this.
/// </summary>
static unsafe class NativeHeap
{
    const int MostArenas = -8;

    /// <summary>Has to come before the first threads of the graphics driver.</summary>
    public static void ShareAmongThreads()
    {
        if (Find("mallopt") is not 0 and var set)
            ((delegate* unmanaged<int, int, int>)set)(MostArenas, 2);
    }

    /// <summary>Takes some milliseconds, so another thread does it.</summary>
    public static void GiveBack() => ThreadPool.QueueUserWorkItem(static _ =>
    {
        if (Find("malloc_trim") is not 0 and var trim)
            ((delegate* unmanaged<nuint, int>)trim)(0);
    });

    static nint Find(string function) =>
        OperatingSystem.IsLinux() && NativeLibrary.TryGetExport(NativeLibrary.GetMainProgramHandle(), function, out var address)
            ? address
            : 0;
}
