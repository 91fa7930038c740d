namespace Cellora.Engine;

/// <summary>
/// Gives free memory back to the system once the player has leant back. Left alone, the runtime would keep twice what the game's
/// objects take. The collection lasts about as long as a frame, so it waits for a time in which none is drawn.
/// </summary>
[OutlivesReset]
static class Tidying
{
    /// <summary>Drawn frames after which there is something to gain: some levels' worth.</summary>
    const int Worthwhile = 600;

    const float SecondsOfRest = 3;

    static int drawn;
    static double lastPicture;

    public static void AfterFrame()
    {
        if (Renderer.HasDrawn)
            (drawn, lastPicture) = (drawn + 1, Clock.UnscaledTime);
        if (drawn < Worthwhile || Clock.UnscaledTime - lastPicture < SecondsOfRest || !App.IsCalm)
            return;
        drawn = 0;
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, blocking: true, compacting: true);
        NativeHeap.GiveBack();
    }
}
