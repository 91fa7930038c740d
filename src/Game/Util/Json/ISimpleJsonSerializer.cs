namespace Cellora;

/// <summary>Does the work of <see cref="SimpleJsonConverter"/>.</summary>
interface ISimpleJsonSerializer
{
    string? Serialize(object? o);

    T? Deserialize<T>(string jsonString);
}
