using System.Runtime.InteropServices;

namespace Cellora.Engine;

/// <summary>
/// Pictures and textures live on the heap of the C library. The GNU one keeps a heap for each thread that has painted,
/// and holds on to what was freed: after an evening, a fifth of the game's memory. Other systems need none of this.
/// </summary>
static unsafe class NativeHeap
{
    const int TrimThreshold = -1;
    const int MapThreshold = -3;
    const int MostArenas = -8;

    /// <summary>Has to come before the first threads of the graphics driver.</summary>
    public static void KeepSmall()
    {
        var set = (delegate* unmanaged<int, int, int>)Find("mallopt");
        if (set is null)
            return;
        set(MostArenas, 2);
        set(TrimThreshold, 512 << 10); // left alone, each heap keeps twice its largest picture free at its end
        set(MapThreshold, 32 << 20); // pictures use the room of former ones: fresh pages would slow their frame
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
