using System.Text.Json.Serialization;

namespace Cellora;

/// <summary>What ships with the game about its pools, in the resource <see cref="AssetName"/>.</summary>
sealed class PoolSetting
{
    public const string AssetName = "JxPoolSetting";

    /// <summary>Items that have a pool from the start; all others get theirs when they are first asked for.</summary>
    public List<string> Templates { get; set; } = [];

    /// <summary>A folder of templates that is searched first.</summary>
    public string TemplatePath { get; set; } = "";

    /// <summary>What is worth making in advance; a recording of the pools tells.</summary>
    public List<WarmUpInfo> WarmUpInfos { get; set; } = [];

    public static PoolSetting Load()
    {
        var text = Resources.Text(AssetName);
        Debugger.Assert(text != null, $"The pool settings are missing, put {AssetName}.json into the resources.");
        return text == null ? new() : Json.Read<PoolSetting>(text)!;
    }

    /// <summary>How many copies of an item are wanted.</summary>
    public sealed record WarmUpInfo(
        [property: JsonPropertyName("itemName")] string ItemName,
        [property: JsonPropertyName("count")] int Count);
}
