namespace Cellora.Analytics;

/// <summary>Has one collection, under whatever name it is asked for. The records end with the process.</summary>
sealed class MemoryDataBase : IDataBase
{
    readonly MemoryList<LogSchema> list = new();

    public bool UtcDate { get; set; }

    public IDataCollection<T>? GetCollection<T>(string collectionName) => list as IDataCollection<T>;

    public bool CollectionExists(string collectionName) => true;
}
