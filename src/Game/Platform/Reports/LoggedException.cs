namespace Cellora;

/// <summary>A failure of which only the log line is known.</summary>
sealed class LoggedException(string message) : Exception(message)
{
    public override string ToString() => Message;
}
