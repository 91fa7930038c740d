using System.Text.Json.Serialization;

namespace Cellora.Store;

/// <summary>What a shop item is paid with.</summary>
[JsonConverter(typeof(JsonStringEnumConverter<ItemType>))]
enum ItemType
{
    /// <summary>Money, through the store.</summary>
    Cash2Item,

    /// <summary>Something that the player does in the game.</summary>
    Action2Item,
}
