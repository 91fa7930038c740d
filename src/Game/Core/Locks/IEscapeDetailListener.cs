namespace Cellora;

/// <summary>A back-key listener with a name for the log.</summary>
public interface IEscapeDetailListener
{
    string EscapeListenerName { get; }
}
