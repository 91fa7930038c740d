using System.Numerics;

namespace Cellora.Teams;

/// <summary>The team's chat, with the newest line at the bottom. It only shows what the controller holds.</summary>
[Guarded]
sealed partial class TeamChatUI : TeamUIBase
{
    const float ScrollSeconds = 0.5f;

    readonly Stack<TeamChatListItem> spareCells = [];

    /// <summary>By a line's id: shaping the whole log again for each new line would be felt.</summary>
    readonly Dictionary<string, Vector2> sizes = [];

    List<ChatMessage> chatMsgs = [];
    string? lastNotice;

    /// <summary>The height of the list, and whether all of its newest line was in sight.</summary>
    (float Height, bool ShowsNewest) seen;

    /// <summary>
    /// In the order in which they came: times mislead when the server's clock was put back. Only those who may answer a request
    /// to join see it.
    /// </summary>
    public static List<ChatMessage> CalculateDisplayableChats(IEnumerable<ChatMessage> allChats, MemberRank? myRank) =>
        myRank is null ? [] : [.. allChats
            .Where(line => line.Type != ChatType.None && (line.Type != ChatType.JoinRequest || myRank >= MemberRank.CoLeader))];

    protected override void OnCreated()
    {
        tableView.OnGetTotalCellItemCount += () => chatMsgs.Count;
        tableView.OnGetCellItemSize += index => SizeOf(chatMsgs[index]);
        tableView.OnGetCellItem += index => CellFor(chatMsgs[index]);
        tableView.OnReleaseCellItem += Release;
        tableView.Scrolled += FollowWindow;
        chatInputField.Changed += OnChatTyping;
    }

    protected override void OnEnabled()
    {
        TeamDBController.OnMyChatValueChanged.AddListener(OnChatChanged);
        TeamDBController.OnMyDataValueChanged.AddListener(OnMyDataChanged);
        Later(0, UpdateChat); // the list has its height only when the whole panel stands
        TellOfLostLine().Forget();
    }

    protected override void OnDisabled()
    {
        TeamDBController.OnMyChatValueChanged.RemoveListener(OnChatChanged);
        TeamDBController.OnMyDataValueChanged.RemoveListener(OnMyDataChanged);
        Abandon();
    }

    protected override void OnPaused(bool paused)
    {
        if (!paused)
            UpdateChat();
    }

    protected override void Abandon()
    {
        tableView.ClearAllCells();
        sizes.Clear();
        chatMsgs = [];
    }

    /// <summary>With the player's rank, what they may see has changed too.</summary>
    void OnMyDataChanged(User user, Team team) => UpdateChatIfChanged();

    /// <summary>
    /// A new system line is all that the others hear of a member who comes or goes, and of a leader who is followed by another.
    /// So the team is read anew for its header, and to learn whether a new request is for the player to answer.
    /// </summary>
    void OnChatChanged(List<ChatMessage> chats)
    {
        UpdateChatIfChanged();
        TellOfLostLine().Forget();
        var notice = chats.FindLast(static line => line.Type is ChatType.System or ChatType.JoinRequest).UId;
        if (notice != lastNotice)
            Teams.UpdateMyInfoAsync().Forget();
        lastNotice = notice;
    }

    /// <summary>Making the rows anew swallows a click that has begun on one of them.</summary>
    void UpdateChatIfChanged()
    {
        if (!DisplayableChats().SequenceEqual(chatMsgs))
            UpdateChat();
    }

    void UpdateChat()
    {
        if (!IsActive || !Teams.IsConnected)
            return;
        var oldCount = chatMsgs.Count;
        chatMsgs = DisplayableChats();
        tableView.RefreshAll(resetPos: chatMsgs.Count != oldCount, chatMsgs.Count - 1, 1, oldCount == 0 ? 0 : ScrollSeconds);
    }

    /// <summary>
    /// In a lower window the newest line stays in sight if it was, or was on its way there. Whoever reads old ones stays where they
    /// read.
    /// </summary>
    void FollowWindow()
    {
        var (before, height) = (seen, tableView.Height);
        seen = (height, tableView.Content!.Height - tableView.Content.Y - height <= tableView.ContentBottomPadding);
        if (height != before.Height && (before.ShowsNewest || Tweens.IsRunning(tableView.Content)))
            tableView.FocusItem(chatMsgs.Count - 1, 1, 0);
    }

    static List<ChatMessage> DisplayableChats() =>
        CalculateDisplayableChats(Teams.Chats, Teams.TeamData.RankOf(Teams.MyData.UId));

    Vector2 SizeOf(ChatMessage line)
    {
        var isFixed = line is { Type: ChatType.Normal, UId: not null }; // others wrap beside their time, which changes
        if (isFixed && sizes.TryGetValue(line.UId!, out var known))
            return known;

        var cell = CellFor(line);
        Release(cell);
        return isFixed ? sizes[line.UId!] = cell.Size : cell.Size;
    }

    TeamChatListItem CellFor(ChatMessage line)
    {
        if (!spareCells.TryPop(out var cell))
            tableView.Content!.Add(cell = new());
        cell.SetData(line);
        cell.Active = true;
        return cell;
    }

    void Release(Element cell)
    {
        cell.Active = false;
        spareCells.Push((TeamChatListItem)cell);
    }
}
