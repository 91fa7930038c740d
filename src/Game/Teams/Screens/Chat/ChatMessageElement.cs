namespace Cellora.Teams;

/// <summary>The picture of one kind of chat line. It is as wide as the list, and finds its own height.</summary>
abstract class ChatMessageElement : Element
{
    protected ChatMessageElement() => Width = TeamLook.PageWidth;

    protected ChatMessage Message { get; private set; }

    protected static string? MyId => TeamDBController.Instance.MyData.UId;

    public void SetData(ChatMessage chatMsg)
    {
        Message = chatMsg;
        Height = SetDataImpl(chatMsg);
    }

    /// <returns>The height that it needs.</returns>
    protected abstract float SetDataImpl(ChatMessage chatMsg);

    /// <summary>The icon at the left of a request.</summary>
    protected static Plate Sign(string icon) =>
        new(Palette.Linen, 16) { Size = new(64), With = { new Icon(icon, 40, Palette.Slate) } };
}
