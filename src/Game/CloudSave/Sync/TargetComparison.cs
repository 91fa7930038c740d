using System.Text.Json;
using System.Text.Json.Nodes;

namespace Cellora.CloudSave;

/// <summary>Whether two copies agree in the members that were named for their snapshots.</summary>
static class TargetComparison
{
    /// <param name="target">Without one nothing is known to agree: "equal" lets the device's copy win unasked.</param>
    public static bool IsEqual(Dictionary<string, string[]?>? target, SnapshotSet clientData, SnapshotSet serverData) =>
        target is { Count: > 0 } && target.All(entry =>
            clientData.TryGetValue(entry.Key, out var client) && serverData.TryGetValue(entry.Key, out var server)
            && (entry.Value is not { Length: > 0 } names || AgreeIn(names, client, server)));

    /// <summary>A list is read as names and values that take turns, as the wallet has them.</summary>
    public static JsonObject ConvertToObject(JsonNode? token)
    {
        if (token is JsonObject whole)
            return whole;
        var members = new JsonObject();
        foreach (var pair in (token as JsonArray ?? []).Chunk(2))
            if (pair is [var name, var value])
                members[$"{name}"] = value?.DeepClone();
        return members;
    }

    static bool AgreeIn(string[] names, DataObjectBase client, DataObjectBase server)
    {
        try
        {
            var (ours, theirs) = (JsonNode.Parse(client.ToJsonStr()!), JsonNode.Parse(server.ToJsonStr()!));
            return names.All(name => Agree(name, Find(ours, name), Find(theirs, name)));
        }
        catch (Exception failure) when (failure is JsonException or ArgumentException or InvalidOperationException)
        {
            R7NLogger.LogWarning($"IsEqual Exception: {failure.Message}");
            return false;
        }
    }

    static bool Agree(string name, JsonNode? client, JsonNode? server)
    {
        var (ours, theirs) = (client?.ToJsonString(), server?.ToJsonString());
        if (client is null || server is null)
            R7NLogger.Log($"{name} missing. client = {ours}, server = {theirs}");
        var agree = JsonNode.DeepEquals(client, server);
        R7NLogger.Log($" {name} {(agree ? "equal" : "different")}.  client = {ours} , server = {theirs}");
        return agree;
    }

    /// <summary>The member at the top, or else the only one of that name further down.</summary>
    static JsonNode? Find(JsonNode? root, string name) => ConvertToObject(root)[name] ?? Below(root, name).SingleOrDefault();

    static IEnumerable<JsonNode?> Below(JsonNode? node, string name) => node switch
    {
        JsonObject members =>
            members.SelectMany(member => Below(member.Value, name).Concat(member.Key == name ? [member.Value] : [])),
        JsonArray items => items.SelectMany(item => Below(item, name)),
        _ => [],
    };
}
