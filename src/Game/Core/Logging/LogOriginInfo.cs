using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>Who wrote a line that a developer reads on another screen.</summary>
/// <param name="Name">Of the game or of the module.</param>
readonly record struct LogOriginInfo(
    [property: JsonPropertyName("logSource")] string LogSource,
    [property: JsonPropertyName("name")] string Name)
{
    public LogOriginInfo(LogSource source, string name) : this(source.ToString(), name) { }
}
