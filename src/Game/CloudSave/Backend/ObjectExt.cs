/*
 * Flattens a record into form fields by way of its JSON tree. ToKeyValue walks the tree with
 * Fields, ToUriStrings escapes each value, and ToUriString joins the pairs with "&". A null record
 * stays null through all three.
 */
using System.Text.Json;
using System.Text.Json.Nodes;
using Cellora.Net;

namespace Cellora.CloudSave;

/// <summary>A record as the fields of a web form: "maps[questdata]=..." for an entry of its map. Null sends no field.</summary>
[Guarded(GuardFamily.Platform)]
static class ObjectExt
{
    public static string? ToUriString(this object? record) => record.ToUriStrings() is { } pairs ? string.Join('&', pairs) : null;

    /// <summary>Only the values are escaped.</summary>
    public static List<string>? ToUriStrings(this object? record) =>
        record.ToKeyValue()?.Select(static pair => $"{pair.Key}={UrlEscape.Escape(pair.Value)}").ToList();

    public static OrderedDictionary<string, string>? ToKeyValue(this object? record) =>
        record is null ? null : new(Fields("", JsonSerializer.SerializeToNode(record, Json.Options)));

    /// <summary>
    /// The path grows with the depth: the second item of a list "a" is "a[1]", and a member "b" of
    /// that is "a[1][b]". Booleans are written as "True" or "False", unlike in JSON. Nulls, empty
    /// objects and empty lists yield no field.
    /// </summary>
    [NonTryCatchable]
    static IEnumerable<KeyValuePair<string, string>> Fields(string path, JsonNode? node) => node switch
    {
        JsonObject members => members.SelectMany(member => Fields(Below(path, member.Key), member.Value)),
        JsonArray items => items.SelectMany((item, at) => Fields(FormattableString.Invariant($"{path}[{at}]"), item)),
        JsonValue value => [new(path, value.TryGetValue(out bool truth) ? truth.ToString() : value.ToString())],
        _ => [],
    };

    static string Below(string path, string name) => path == "" ? name : $"{path}[{name}]";
}
