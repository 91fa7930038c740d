using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>Reads the configuration without looking at its class first: that would take most of the start.</summary>
[JsonSourceGenerationOptions(IncludeFields = true)]
[JsonSerializable(typeof(ConfigurationTable))]
sealed partial class ConfigurationJson : JsonSerializerContext;
