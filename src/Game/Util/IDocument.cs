namespace Cellora;

/// <summary>A recorder that knows its keys.</summary>
public interface IDocument : IRecorder
{
    /// <summary>How often it was saved.</summary>
    int Version { get; }

    IEnumerable<string> GetKeys();
}
