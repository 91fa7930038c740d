using System.Globalization;

namespace Cellora.CloudSave;

/// <summary>
/// The wallet. Its text is the bare list in which ids and counts take turns. "==" compares what is held: two games may have got the
/// same goods in another order.
/// </summary>
sealed class UserWalletData : DataObjectBase
{
    List<object?>? items;

    IEnumerable<string> Ids => items?.OfType<string>() ?? [];

    public static bool operator ==(UserWalletData a, UserWalletData b) =>
        a.Ids.Union(b.Ids).All(id => a.CountOf(id) == b.CountOf(id));

    public static bool operator !=(UserWalletData a, UserWalletData b) => !(a == b);

    /// <summary>None of what can't be read, or the player could not choose the other copy.</summary>
    public int CountOf(string id) =>
        items?.Chunk(2).FirstOrDefault(pair => id.Equals(pair[0])) is [_, var text]
        && int.TryParse(Convert.ToString(text, CultureInfo.InvariantCulture), CultureInfo.InvariantCulture, out var count)
            ? count
            : 0;

    public void SetCount(string id, int count)
    {
        items ??= [];
        if (items.FindIndex(entry => id.Equals(entry)) is >= 0 and var at)
            items[at + 1] = count;
        else
            items.AddRange([id, count]);
    }

    public void LoadFromJson(string json) => items = json.ArrayListFromJson();

    public override bool IsAheadOf(DataObjectBase other) =>
        other is UserWalletData theirs && Ids.Any(id => CountOf(id) > theirs.CountOf(id));

    [Guarded]
    public override string? ToJsonStr() => Json.Write(items);

    public override bool Equals(object? other) => ReferenceEquals(this, other);

    public override int GetHashCode() => 0;
}
