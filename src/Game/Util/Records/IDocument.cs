namespace Cellora;

/// <summary>A recorder that knows its keys.</summary>
interface IDocument : IRecorder
{
    /// <summary>How often it was saved.</summary>
    int Version { get; }

    IEnumerable<string> GetKeys();
}
