namespace Cellora.Engine;

/// <summary>The bytes that the game's objects take, and those that the system has set aside for the whole program.</summary>
public readonly record struct MemoryUse(long Allocated, long Reserved)
{
    public static MemoryUse Now => new(GC.GetTotalMemory(false), Environment.WorkingSet);
}
