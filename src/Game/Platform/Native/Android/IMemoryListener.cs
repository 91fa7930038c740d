namespace Cellora;

/// <summary>The phone finds the method by its name, and calls it on any thread.</summary>
interface IMemoryListener
{
    /// <param name="level">How urgently memory is needed, as Android counts it.</param>
    /// <param name="pss">What the game holds, in megabytes.</param>
    void onTrimMemory(int level, string pss);
}
