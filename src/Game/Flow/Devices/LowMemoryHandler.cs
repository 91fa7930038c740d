namespace Cellora.Flow;

/// <summary>Hears the system's warning that memory runs short. From then on the game saves what it can, until it ends.</summary>
[Guarded]
static class LowMemoryHandler
{
    const int PROHIBIT_RAM_SIZE = 100;

    /// <summary>Warnings come in bursts; within so many seconds only the first is looked into.</summary>
    const float QuietSeconds = 10;

    static double lastApplyTime;
    static bool didBannerProhib;

    static LowMemoryHandler() => App.Resetting += static () =>
        (lastApplyTime, didBannerProhib, IsMemoryLowWarning, SetProhib) = (0, false, false, false);

    public static bool IsMemoryLowWarning { get; private set; }

    /// <summary>Asks the title page to start the ads anew in a smaller set. It clears this when it has.</summary>
    public static bool SetProhib { get; set; }

    public static void Initialize()
    {
        lastApplyTime = Clock.RealTime;
        App.LowMemory.Add(OnLowMemory);
    }

    public static void OnLowMemory(MemoryUse memory)
    {
        if (!QualitySettingHandler.DidLowSetting)
            QualitySettingHandler.SetLowSetting();
        IsMemoryLowWarning = true;
        if (Clock.Time - lastApplyTime < QuietSeconds)
            return;
        lastApplyTime = Clock.Time;
        Debugger.Verbose($"LowMemoryHandler: {memory.Allocated}");
        Debugger.Verbose($"LowMemoryHandler_OnLowMemory, Allocated: {memory.Allocated}, Reserved: {memory.Reserved}");
        if (memory.Reserved >= PROHIBIT_RAM_SIZE || didBannerProhib)
            return;
        didBannerProhib = true;
        SetProhib = !Director.IsAdFree;
    }

    /// <summary>Makes room for a video. The collector works beside the frames, so none of them waits for it.</summary>
    public static async Task ClearMemory()
    {
        R7NLogger.Log("LowMemoryHandler :: ClearMemory");
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Forced, blocking: false);
        await Frames.Next();
    }
}
