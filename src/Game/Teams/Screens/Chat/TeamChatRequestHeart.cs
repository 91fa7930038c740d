/*
 * Shows who asks for lives, how many have helped out of five, and a button for helping.
 * SetDataImpl sets the name, gauge and button anew for each line, because the same element serves
 * one request after another. A click passes the line now shown to the nearest
 * IChatItemClickListener above, and does nothing if there is none.
 */
namespace Cellora.Teams;

/// <summary>A team mate asks for lives. Each of the others may give one.</summary>
sealed class TeamChatRequestHeart : ChatMessageElement
{
    const float Tall = 112;
    const int Wanted = 5;

    readonly Label userName;
    readonly GaugeWithText gauge;
    readonly SmallButton sendBtn;

    public TeamChatRequestHeart() => Add(new Field
    {
        Anchor = Anchor.Fill, Surface = Surface.Row, Padding = new(20, 0, 16, 0), Spacing = 16,
        With =
        {
            Sign("icon_heart"),
            new Column
            {
                Grows = true, Spacing = 3,
                With =
                {
                    (userName = TeamLook.OneLine(Fonts.Name, Palette.Slate)),
                    new Label("Asking for lives", Fonts.Caption) { Color = Palette.Umber },
                    (gauge = new GaugeWithText()),
                },
            },
            (sendBtn = new SmallButton(ButtonLook.Petrol, "Help") { Width = 148, Sound = TeamLook.ClickSound }),
        },
    });

    protected override float SetDataImpl(ChatMessage chatMsg)
    {
        // A request without a list counts as one that nobody has answered.
        var helpers = chatMsg.HeartSenderIdList ?? [];
        var helped = helpers.Contains(MyId!);
        userName.Text = ChatTexts.GetSenderName(chatMsg);
        (sendBtn.Active, sendBtn.Look) = (chatMsg.SenderId != MyId, helped ? ButtonLook.Flat : ButtonLook.Petrol);
        // The handler is replaced, not added, so a reused button keeps none from the request
        // before. After helping, the button looks flat but still answers a click, with the message
        // that says why nothing is sent.
        sendBtn.Clicked = helped ? OnClickDisableSendHeart : OnClickSendHeart;
        gauge.UpdateGauge(helpers.Count, Wanted, instant: true);
        return Tall;
    }

    static void OnClickDisableSendHeart() => MessageBoxAnim.Show("You already helped this clan member.");

    void OnClickSendHeart() => FindAbove<IChatItemClickListener>()?.OnClickSendHeart(Message);
}
