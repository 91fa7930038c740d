/*
 * Gives the rows of the ranking their shared life, from pool to screen and back. AddTemplate
 * registers a row type under the name that Create later asks the pool for, so it has to run first.
 * Create picks the type by group, SetData stores the entry, colours the row and calls the
 * subclass's Fill, and Fill hands rank, badge and texts to the helpers here. A click goes to the
 * nearest listener above the row.
 */
using System.Globalization;
using System.Numerics;

namespace Cellora.Leaderboard;

/// <summary>A row of the ranking: place, picture, name with a second line, stars. Each kind has its pool.</summary>
[Guarded]
abstract partial class LeaderboardItem : ListRow
{
    public const float RowHeight = 96;
    public const int NoLimit = -1;

    const int Medals = 3;

    public static Vector2 RowSize => new(592, RowHeight);

    public BillboardItemData? Data { get; private set; }

    /// <summary>Whether a click on another's row leads anywhere.</summary>
    protected abstract bool HasTeam { get; }

    public static void AddTemplate<T>() where T : LeaderboardItem, new() =>
        Templates.Add(TemplateOf<T>(), static () => new T { new JxRecycler() });

    public static LeaderboardItem? Create(Element parent, Group groupType, BillboardItemData? data) => groupType switch
    {
        Group.Players => CreateInternal<LeaderboardPlayerItem>(parent, data),
        Group.Team => CreateInternal<LeaderboardTeamItem>(parent, data),
        Group.Friends => CreateInternal<LeaderboardFriendItem>(parent, data),
        _ => null,
    };

    /// <summary>
    /// An item that is no longer alive is passed over and does not reach the pool.
    /// </summary>
    public static void Destroy(Element item)
    {
        if (IsAlive(item))
            Pool.AbandonImmediate(item);
    }

    /// <summary>What stands for a place that has no medal.</summary>
    public static string RankText(int rank, int max) => rank < 1 ? "-"
        : max != NoLimit && rank > max ? string.Create(CultureInfo.InvariantCulture, $"{max}+")
        : rank.ToString(CultureInfo.InvariantCulture);

    /// <summary>
    /// On null the row keeps the entry and the looks it had, and only a warning is logged.
    /// </summary>
    public void SetData(BillboardItemData? data)
    {
        if (data is null)
        {
            Log.Warning($"Billboard :: {GetType().Name} :: data is null");
            return;
        }
        Data = data;
        ShowOwner(data.IsMine);
        Fill(data);
    }

    public void SetUserName(string? name) => title.Text = OneLine(name);

    /// <summary>Sets all that differs between entries: the row has shown others.</summary>
    protected abstract void Fill(BillboardItemData data);

    /// <summary>
    /// With a max of 100, rank 2 shows the picture rank_medal_2, rank 57 its number, rank 101 the
    /// text 100+, and rank 0 a dash.
    /// </summary>
    protected void SetRank(int rankValue, int max, bool showMedal = true)
    {
        medal.Active = showMedal && rankValue is >= 1 and <= Medals;
        (rank.Text, rank.Active) = (RankText(rankValue, max), !medal.Active);
        // The rank's text doubles as the medal's number, so it has to be set before this.
        if (medal.Active)
            medal.Picture = $"rank_medal_{rank.Text}";
    }

    protected void SetTexts(string? name, string? second, int stars)
    {
        SetUserName(name);
        detail.Text = OneLine(second);
        secondLine.Active = !string.IsNullOrWhiteSpace(second);
        score.Text = Digits.Group(stars);
    }

    /// <summary>
    /// Hides the badge when there is no index or no sprite for it. Without an index the old drawing
    /// stays set, but out of sight.
    /// </summary>
    protected static void SetBadge(Image badge, int? index) =>
        badge.Active = index is { } number && (badge.Drawing = ExternalFunctionsDelegate.GetTeamBadgeSprite(number)) is not null;

    /// <summary>Players type these texts, and may have put anything into them.</summary>
    static string OneLine(string? text) => text?.ReplaceLineEndings(" ") ?? "";

    static string TemplateOf<T>() => $"Billboard_{typeof(T).Name}";

    static T CreateInternal<T>(Element parent, BillboardItemData? data) where T : LeaderboardItem
    {
        var item = (T)Pool.GetItem(TemplateOf<T>(), parent);
        (item.Scale, item.Size) = (1, RowSize);
        if (data is not null)
            item.SetData(data);
        return item;
    }

    void OnClick()
    {
        var (listener, pos) = (FindAbove<ILeaderboardItemClickListener>(), ToWorld(Rect.Center));
        // The own row needs no team and makes no sound here; another's without a team ignores the
        // click.
        if (Data is { IsMine: true })
            listener?.OnClickMyLeaderboardItem(Data, pos);
        else if (Data is not null && HasTeam)
        {
            ExternalFunctionsDelegate.PlayButtonClickSound();
            listener?.OnClickLeaderboardItem(Data, pos);
        }
    }
}
