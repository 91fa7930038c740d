/*
 * Adjusts the contract that System.Text.Json builds for a type, before its first use; Json.Options
 * runs Arrange as a resolver modifier. Arrange orders the members, lets collections without a
 * setter be refilled, makes null harmless for value types, and lastly lists the derived types.
 */
using System.Reflection;
using System.Text.Json.Serialization;
using System.Text.Json.Serialization.Metadata;

namespace Cellora;

/// <summary>Which members of a record are read and written, and how, where the library would lose something.</summary>
static class JsonMembers
{
    static readonly MethodInfo refill = typeof(JsonMembers).GetMethod(nameof(Refill), BindingFlags.NonPublic | BindingFlags.Static)!;

    public static void Arrange(JsonTypeInfo type)
    {
        if (type.Kind != JsonTypeInfoKind.Object)
            return;

        for (var i = 0; i < type.Properties.Count; i++)
        {
            var member = type.Properties[i];
            // Lower orders are written first, so fields precede properties; this replaces an order
            // set by attribute.
            member.Order = member.AttributeProvider is FieldInfo ? 0 : 1;
            // A type built through a constructor with parameters has no CreateObject, and its
            // settable members stay as they are.
            if (member.Set == null)
                FillInPlace(member);
            else if (type.CreateObject != null && CannotBeNull(member))
                type.Properties[i] = Optional(type, member);
        }
        WriteDerivedWhole(type);
    }

    /// <summary>A null in the text leaves the member as the constructor made it.</summary>
    public static void KeepWhereNull(JsonPropertyInfo member)
    {
        if (member.Set is not { } set)
            return;
        member.Set = (record, value) =>
        {
            if (value != null)
                set(record, value);
        };
    }

    static bool CannotBeNull(JsonPropertyInfo member) =>
        member is { PropertyType.IsValueType: true, CustomConverter: null, IsRequired: false }
        && Nullable.GetUnderlyingType(member.PropertyType) == null;

    /// <summary>
    /// The nullable twin lets null be told from a value: with "int Level = 3", null in the text
    /// leaves 3, where LooseJsonConverter would otherwise give 0.
    /// </summary>
    static JsonPropertyInfo Optional(JsonTypeInfo type, JsonPropertyInfo member)
    {
        var optional = type.CreateJsonPropertyInfo(typeof(Nullable<>).MakeGenericType(member.PropertyType), member.Name);
        (optional.Get, optional.Set, optional.Order) = (member.Get, member.Set, member.Order);
        if (member.ShouldSerialize != null)
            optional.ShouldSerialize = member.ShouldSerialize;
        // Comes after the setter is copied, because it wraps that setter, which can't unbox null.
        KeepWhereNull(optional);
        return optional;
    }

    /// <summary>A list, set or map that can't be replaced gets the content of the one that was read.</summary>
    static void FillInPlace(JsonPropertyInfo member)
    {
        // GetInterfaces leaves out the type itself, so it is appended for members declared as
        // ICollection.
        var collection = member.PropertyType.GetInterfaces().Append(member.PropertyType)
            .FirstOrDefault(face => face.IsGenericType && face.GetGenericTypeDefinition() == typeof(ICollection<>));
        // Arrays implement ICollection too but have a fixed length; such members stay without a
        // setter.
        if (collection == null || member.PropertyType.IsArray || member.Get is not { } get)
            return;

        var fill = refill.MakeGenericMethod(collection.GetGenericArguments()).CreateDelegate<Action<object?, object?>>();
        member.Set = (record, read) => fill(get(record), read);
    }

    static void Refill<T>(object? own, object? read)
    {
        // Checked before clearing, so a null in the text leaves the present content alone.
        if (own is not ICollection<T> { IsReadOnly: false } collection || read is not ICollection<T> items)
            return;
        // Replaces rather than merges: a list holding 1 and 2 that reads 3 ends with 3 alone.
        collection.Clear();
        foreach (var item in items)
            collection.Add(item);
    }

    /// <summary>No type's name is written or read: a text from outside must never choose what is made.</summary>
    static void WriteDerivedWhole(JsonTypeInfo type)
    {
        if (type.Type.IsSealed || type.PolymorphismOptions != null)
            return;

        // A derived type that isn't listed, say from another assembly, is written as its nearest
        // listed ancestor.
        var options = new JsonPolymorphismOptions
        {
            UnknownDerivedTypeHandling = JsonUnknownDerivedTypeHandling.FallBackToNearestAncestor,
        };
        foreach (var other in type.Type.Assembly.GetTypes().Where(type.Type.IsAssignableFrom))
            if (other != type.Type && other is { IsAbstract: false, ContainsGenericParameters: false })
                options.DerivedTypes.Add(new(other));
        // The library rejects polymorphism options without any derived type.
        if (options.DerivedTypes.Count > 0)
            type.PolymorphismOptions = options;
    }
}
