/*
 * JSON carries these kinds by name, so renaming one changes the format.
 */
using System.Text.Json.Serialization;

namespace Cellora.Store;

[JsonConverter(typeof(JsonStringEnumConverter<ProductType>))]
enum ProductType
{
    Consumable,
    NonConsumable,
    Subscription,
}
