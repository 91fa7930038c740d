using System.Text.Json.Nodes;

namespace Cellora.Gallery;

sealed record BareAnswer(int Status, string Text)
{
    public JsonNode Json => JsonNode.Parse(Text)!;

    public bool IsSuccess => Status == 200 && this["result"] == "success";

    /// <summary>A member of the answer, as text.</summary>
    public string? this[string name] => Json[name]?.ToString();
}
