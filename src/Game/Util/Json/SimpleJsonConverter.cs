using System.Diagnostics.CodeAnalysis;

namespace Cellora;

/// <summary>Records as the cloud copies keep them. A tool or a test may bring a serializer of its own.</summary>
static class SimpleJsonConverter
{
    static ISimpleJsonSerializer? serializer;

    static SimpleJsonConverter() => App.Resetting += () => serializer = null;

    [AllowNull]
    public static ISimpleJsonSerializer Serializer
    {
        get => serializer ??= new LibrarySimpleJsonSerializer();
        set => serializer = value;
    }

    /// <summary>None when the record can't be written.</summary>
    public static string? Serialize(object? o) => Serializer.Serialize(o);

    /// <summary>None when the text doesn't fit the record.</summary>
    public static T? Deserialize<T>(string jsonString) => Serializer.Deserialize<T>(jsonString);
}
