namespace Cellora;

interface ISimpleJsonSerializer
{
    string? Serialize(object? o);

    T? Deserialize<T>(string jsonString);
}
