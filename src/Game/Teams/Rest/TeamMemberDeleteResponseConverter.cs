/*
 * Reads and writes the answer to a member's removal by hand, so that gaps in it are filled in one
 * place.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using System.Text.Json.Serialization;
using static Cellora.Teams.R7NTeamServerConnector;

namespace Cellora.Teams;

/// <summary>What the server leaves out reads as the empty text. Only the result must be there.</summary>
sealed class TeamMemberDeleteResponseConverter : JsonConverter<TeamMemberDeleteResponse>
{
    public override TeamMemberDeleteResponse Read(ref Utf8JsonReader reader, Type typeToConvert, JsonSerializerOptions options)
    {
        // An array or a bare value gives null here and ends in the JsonException below, which
        // Decode turns into no answer.
        var answer = JsonNode.Parse(ref reader) as JsonObject;
        // An explicit null differs: reason becomes empty, newLeaderName stays null.
        return new()
        {
            result = answer?["result"]?.ToString() ?? throw new JsonException("result missing"),
            reason = answer["reason"]?.ToString() ?? "",
            newLeaderName = answer.TryGetPropertyValue("newLeaderName", out var name) ? name?.ToString() : "",
        };
    }

    /// <summary>
    /// The anonymous object keeps the serializer from calling this converter again without end.
    /// </summary>
    public override void Write(Utf8JsonWriter writer, TeamMemberDeleteResponse value, JsonSerializerOptions options) =>
        JsonSerializer.Serialize(writer, new { value.result, value.reason, value.newLeaderName }, options);
}
