namespace Cellora.Analytics;

/// <summary>The records of one kind in an <see cref="IDataBase"/>.</summary>
interface IDataCollection<T>
{
    /// <summary>Beyond so many, sending has to hurry.</summary>
    int MaxLogCount { get; }

    void Insert(T item);

    /// <summary>Names a member by which records will be looked for.</summary>
    void EnsureIndex<TKey>(Func<T, TKey> keySelector);

    /// <summary>Keeps the changes that were made to a record.</summary>
    void Update(T item);

    /// <summary>Answers how many it has deleted.</summary>
    int DeleteMany(Predicate<T> predicate);

    bool IsExceedMaxCount();

    /// <summary>Oldest first.</summary>
    IEnumerable<T> Query();
}
