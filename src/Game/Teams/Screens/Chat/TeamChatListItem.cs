namespace Cellora.Teams;

/// <summary>A cell of the chat. It keeps one picture of each kind that it has shown, for the next line of that kind.</summary>
[Guarded]
sealed class TeamChatListItem : Element
{
    readonly Dictionary<Kind, ChatMessageElement> elements = [];
    ChatMessageElement? currElement;

    /// <summary>Its height until a line gives it another, so also when that fails.</summary>
    public TeamChatListItem() => Size = new(TeamLook.PageWidth, 90);

    enum Kind
    {
        Own,
        Other,
        System,
        JoinRequest,
        HeartRequest,
    }

    public void SetData(ChatMessage chatMsg)
    {
        var kind = KindOf(chatMsg);
        if (!elements.TryGetValue(kind, out var element))
            Add(element = elements[kind] = Make(kind));
        if (currElement != element)
            currElement?.Active = false;
        (currElement, element.Active) = (element, true);
        element.SetData(chatMsg);
        Height = element.Height;
    }

    static Kind KindOf(ChatMessage line) => line.Type switch
    {
        ChatType.Normal => line.SenderId == TeamDBController.Instance.MyData.UId ? Kind.Own : Kind.Other,
        ChatType.JoinRequest => Kind.JoinRequest,
        ChatType.HeartRequest => Kind.HeartRequest,
        _ => Kind.System,
    };

    static ChatMessageElement Make(Kind kind) => kind switch
    {
        Kind.Own or Kind.Other => new TeamChatNormal(isOwn: kind == Kind.Own),
        Kind.JoinRequest => new TeamChatRequestJoin(),
        Kind.HeartRequest => new TeamChatRequestHeart(),
        _ => new TeamChatSystem(),
    };
}
