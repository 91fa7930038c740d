namespace Cellora.Teams;

/// <summary>A team mate asks for lives. Each of the others may give one.</summary>
sealed class TeamChatRequestHeart : ChatMessageElement
{
    const float Tall = 112;
    const int Wanted = 5;

    readonly Label userName;
    readonly GaugeWithText gauge;
    readonly SmallButton sendBtn;
    bool helped;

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
            (sendBtn = new SmallButton(ButtonLook.Petrol, "Help")
            {
                Width = 148, Sound = TeamLook.ClickSound, Clicked = OnClickHelp,
            }),
        },
    });

    protected override float SetDataImpl(ChatMessage chatMsg)
    {
        var helpers = chatMsg.HeartSenderIdList ?? [];
        (userName.Text, helped) = (ChatTexts.GetSenderName(chatMsg), helpers.Contains(MyId!));
        (sendBtn.Active, sendBtn.Look) = (chatMsg.SenderId != MyId, helped ? ButtonLook.Flat : ButtonLook.Petrol);
        gauge.UpdateGauge(helpers.Count, Wanted, instant: true);
        return Tall;
    }

    void OnClickHelp()
    {
        if (helped)
            MessageBoxAnim.Show("You already helped this clan member.");
        else
            FindAbove<IChatItemClickListener>()?.OnClickSendHeart(Message);
    }
}
