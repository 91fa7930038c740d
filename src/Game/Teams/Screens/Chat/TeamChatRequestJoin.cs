/*
 * Shows a request to join, with a button to decline and one to accept. Its layout is fixed, so for
 * each line only the name changes and the height is constant. Either button passes the line and
 * the answer to the nearest IChatItemClickListener above, which does the checks and makes the
 * call.
 */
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
                    Answer(ButtonLook.Quiet, "Decline", "icon_close", OnClickDecline),
                    Answer(ButtonLook.Petrol, "Accept", "icon_check", OnClickAccept),
                },
            },
        },
    });

    protected override float SetDataImpl(ChatMessage chatMsg)
    {
        // The name is shown as it was sent, without the search among the team's members that
        // ChatTexts.GetSenderName falls back on.
        userName.Text = chatMsg.Sender;
        return Tall;
    }

    /// <summary>
    /// Message is read at the click, so a reused element answers the request that it shows now.
    /// </summary>
    void OnClickAccept() => FindAbove<IChatItemClickListener>()?.OnClickAnswerRequestJoin(Message, isAccepted: true);

    void OnClickDecline() => FindAbove<IChatItemClickListener>()?.OnClickAnswerRequestJoin(Message, isAccepted: false);

    /// <summary>
    /// Sound is null because TeamChatUI.OnClickAnswerRequestJoin plays the click itself, once the
    /// age check has let the answer through.
    /// </summary>
    static SmallButton Answer(ButtonLook look, string text, string icon, Action clicked) =>
        new(look, text, icon) { Font = Fonts.Name, Sound = null, IsSerious = true, Clicked = clicked };
}
