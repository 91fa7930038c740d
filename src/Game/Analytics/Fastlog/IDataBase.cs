namespace Cellora.Analytics;

/// <summary>Where records wait until they are sent.</summary>
interface IDataBase
{
    /// <summary>Its dates are in UTC.</summary>
    bool UtcDate { get; set; }

    /// <summary>None for a kind of record that it doesn't keep.</summary>
    IDataCollection<T>? GetCollection<T>(string collectionName);

    bool CollectionExists(string collectionName);
}
