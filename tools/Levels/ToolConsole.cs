/*
 * Writes a tool's messages and alerts to standard output, but its errors to standard error.
 */
namespace Cellora.Levels;

public sealed class ToolConsole : IToolLog
{
    public void Log(string text) => Console.WriteLine(text);
    public void Error(string text) => Console.Error.WriteLine(text);
    public void Alert(string title, string message) => Console.WriteLine($"{title}: {message}");
}
