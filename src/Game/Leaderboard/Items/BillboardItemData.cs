using System.Globalization;

namespace Cellora.Leaderboard;

/// <summary>An entry of a list with its place, as the screen shows it.</summary>
abstract class BillboardItemData
{
    /// <summary>From 1.</summary>
    public int Rank { get; private set; }

    /// <summary>Whether it is the player, or the player's team.</summary>
    public abstract bool IsMine { get; }

    /// <summary>An entry that is missing or of another kind leaves an empty item, which keeps its place.</summary>
    public void SetData(IResponseItemData? entry, int rank)
    {
        var where = $"Billboard :: {GetType().Name} :: SetData :";
        Assertion.Check(rank >= 1, $"{where} rank is wrong (rank < 1)");
        Assertion.Check(entry is not null, $"{where} responseItemData is null");
        Rank = rank;
        Assertion.Check(SetItemData(entry), $"{where} data is null");
    }

    /// <summary>Free data is written by other players' games, so a value that is no number is no fault of ours.</summary>
    public static int? ToInt(object? value)
    {
        try
        {
            return Convert.ToInt32(value, CultureInfo.InvariantCulture);
        }
        catch (Exception failure) when (failure is FormatException or OverflowException or InvalidCastException)
        {
            R7NLogger.Log($"Billboard :: metaData : {failure.GetType().Name}");
            return null;
        }
    }

    /// <returns>Whether the entry is of its kind.</returns>
    protected abstract bool SetItemData(IResponseItemData? entry);
}
