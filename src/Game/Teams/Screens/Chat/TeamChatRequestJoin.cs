namespace Cellora.Teams;

/// <summary>Somebody asks a closed team, and a leader or co-leader answers.</summary>
sealed class TeamChatRequestJoin : ChatMessageElement
{
    const float Tall = 180;

    readonly Label userName;

    public TeamChatRequestJoin() => Add(new Panel
    {
        Anchor = Anchor.Fill, Surface = Surface.Row, Padding = 20,
        With =
        {
            new Row
            {
                Spacing = 16,
                With =
                {
                    Sign("icon_player"),
                    new Column
                    {
                        Grows = true, Spacing = 4,
                        With =
                        {
                            (userName = TeamLook.OneLine(Fonts.Name, Palette.Slate)),
                            new Label("Wants to join", Fonts.Caption) { Color = Palette.Umber },
                        },
                    },
                },
            },
            new Row
            {
                Spacing = 16, ChildWidth = ChildSize.Fill,
                With =
                {
                    Answer(ButtonLook.Quiet, "Decline", "icon_close", false),
                    Answer(ButtonLook.Petrol, "Accept", "icon_check", true),
                },
            },
        },
    });

    protected override float SetDataImpl(ChatMessage chatMsg)
    {
        userName.Text = chatMsg.Sender;
        return Tall;
    }

    SmallButton Answer(ButtonLook look, string text, string icon, bool isAccepted) => new(look, text, icon)
    {
        Font = Fonts.Name, Sound = null,
        Clicked = () => FindAbove<IChatItemClickListener>()?.OnClickAnswerRequestJoin(Message, isAccepted),
    };
}
