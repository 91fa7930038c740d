using System.Net;
using System.Text.Json;

namespace Cellora.Server;

/// <summary>One request, as a service sees it. Asking for something that it lacks refuses it.</summary>
sealed class Call(Database database, TimeProvider time, string? authorization, string body)
{
    const string Scheme = "Bearer ";

    readonly string token =
        authorization?.StartsWith(Scheme, StringComparison.Ordinal) == true ? authorization[Scheme.Length..] : "";

    string? userId;
    JsonElement? json;

    public Database Database { get; } = database;

    public DateTimeOffset Now { get; } = time.GetUtcNow();

    /// <summary>Who calls. Only the token tells that: a header or a field can name anybody.</summary>
    public string UserId => userId ?? throw new InvalidOperationException("Anybody may make this call, so it has no player.");

    public string TokenHash => Secrets.Hash(token);

    /// <summary>What is left to do when the call's changes are on the disk.</summary>
    public List<Func<Task>> Afterwards { get; } = [];

    public JsonElement Json => json ??= ReadJson();

    /// <summary>The body as the fields of a web form.</summary>
    public Dictionary<string, string> Form => field ??= ReadForm();

    /// <returns>The caller's id.</returns>
    public string Authenticate() => userId = Secrets.OwnerOfToken(Database, token) ?? throw Refusal.BadToken();

    public string Text(string name, int longest = Limits.Text) =>
        OptionalText(name, longest) is { Length: > 0 } text ? text : throw Refusal.Malformed($"{name} is missing");

    /// <summary>Empty when the member is missing or null.</summary>
    public string OptionalText(string name, int longest = Limits.Text)
    {
        try
        {
            var text = Json.TryGetProperty(name, out var member) ? member.GetString() ?? "" : "";
            return text.Length <= longest ? text : throw Refusal.Malformed($"{name} is too long");
        }
        catch (InvalidOperationException) // another kind of value, or half a character
        {
            throw Refusal.Malformed($"{name} is no text");
        }
    }

    JsonElement ReadJson()
    {
        try
        {
            var root = JsonElement.Parse(body);
            foreach (var member in root.EnumerateObject())
                _ = member.Name; // one with half a character would fail whoever looks for another
            return root;
        }
        catch (Exception failure) when (failure is JsonException or InvalidOperationException)
        {
            throw Refusal.Malformed("the body is no JSON object");
        }
    }

    Dictionary<string, string> ReadForm()
    {
        if (body.AsSpan().Count('&') >= Limits.Fields)
            throw Refusal.Malformed("the form has too many fields");
        var fields = new Dictionary<string, string>();
        foreach (var pair in body.Split('&', StringSplitOptions.RemoveEmptyEntries))
            if (pair.Split('=', 2) is not [var name, var value]
                || !fields.TryAdd(WebUtility.UrlDecode(name), WebUtility.UrlDecode(value)))
                throw Refusal.Malformed("the body is no form");
        return fields;
    }
}
