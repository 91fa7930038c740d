namespace Cellora;

/// <summary>A back-key listener with a name for the log.</summary>
interface IEscapeDetailListener
{
    string EscapeListenerName { get; }
}
