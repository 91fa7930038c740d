namespace Cellora;

/// <summary>Watches how many copies each pool needs, for a developer who wants to make them in advance.</summary>
interface IPoolRecorder
{
    /// <summary>Writes what was seen, and a summary that the warm-up understands.</summary>
    void WriteProfile();
}
