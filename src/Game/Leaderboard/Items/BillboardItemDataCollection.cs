using System.Collections;

namespace Cellora.Leaderboard;

/// <summary>One list, ranked in the order in which the service gave it, and the player's own item in it.</summary>
[Guarded(GuardFamily.Platform)]
sealed class BillboardItemDataCollection<T> : IEnumerable<T> where T : BillboardItemData, new()
{
    /// <summary>None until a list has come. An update empties it for whoever still holds it, and makes a new one.</summary>
    public List<BillboardItemData>? Datas { get; private set; }

    public T? MyItemData { get; private set; }

    public bool HasData => Datas is not null;

    public bool HasRank => MyItemData is not null;

    public void Update(IResponseItemData?[]? entries)
    {
        Reset();
        Datas = entries?.Select((entry, index) => CreateItemDataAndCheckMine(entry, index + 1)).ToList();
    }

    public void Reset()
    {
        Datas?.Clear();
        MyItemData = null;
    }

    /// <summary>By index, so that an update during the walk simply ends it.</summary>
    public IEnumerator<T> GetEnumerator()
    {
        var datas = Datas ?? [];
        for (var i = 0; i < datas.Count; i++)
            yield return (T)datas[i];
    }

    IEnumerator IEnumerable.GetEnumerator() => GetEnumerator();

    [NonTryCatchable]
    BillboardItemData CreateItemDataAndCheckMine(IResponseItemData? entry, int rank)
    {
        var item = new T();
        item.SetData(entry, rank);
        if (item.IsMine)
            MyItemData = item;
        return item;
    }
}
