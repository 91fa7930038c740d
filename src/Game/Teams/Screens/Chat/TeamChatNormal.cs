/*
 * Draws one chat line as a bubble that fits its text, up to a widest text. The constructor builds
 * the parts once, for one side: own lines at the right, others at the left beside an avatar.
 * SetDataImpl then fills the labels for each line, measures them, sizes the bubble and returns the
 * height that the base class stores. The labels must have their texts before they are measured, or
 * the bubble would fit the line shown before.
 */
namespace Cellora.Teams;

/// <summary>A bubble as large as its words: the player's on the right, the others' on the left.</summary>
sealed class TeamChatNormal : ChatMessageElement
{
    const float WidestText = 450;
    const float Margin = 24;
    const float Tail = 15;
    const float HeadGap = 24;

    /// <summary>The side of the drawing, which hangs below the bubble.</summary>
    const float Side = 4;

    readonly Image bg;
    readonly Icon avatar;
    readonly Label userName;
    readonly Label sendTime;
    readonly Label msg;

    public TeamChatNormal(bool isOwn)
    {
        Add(avatar = new Icon("", 64) { Anchor = Anchor.BottomLeft, Pivot = new(0, 0), Y = -Side, Active = !isOwn });
        Add(bg = new Image(isOwn ? "speech_own" : "speech_other")
        {
            Anchor = isOwn ? Anchor.TopRight : Anchor.TopLeft, Pivot = new(isOwn ? 1 : 0, 1), X = isOwn ? 0 : 65,
            With =
            {
                new Column
                {
                    // The side with the tail gets 15 more. Left and right padding together are 24
                    // + 24 + 15 = 63 on either side, the same sum that SetDataImpl adds to the
                    // text's width.
                    Anchor = Anchor.Fill, Spacing = 6,
                    Padding = new(Margin + (isOwn ? 0 : Tail), 0, Margin + (isOwn ? Tail : 0), 14),
                    With =
                    {
                        new Row
                        {
                            (userName = TeamLook.OneLine(Fonts.Badge, isOwn ? Palette.Cream : Palette.Lagoon)),
                            new Element { Width = HeadGap / 2 },
                            (sendTime = new Label("", Fonts.Caption) { Color = isOwn ? Palette.Mist : Palette.Umber }),
                        },
                        (msg = new Label("", Fonts.Body)
                        {
                            Width = WidestText, Wraps = true, Align = Align.TopLeft,
                            Color = isOwn ? Palette.Cream : Palette.Slate,
                        }),
                    },
                },
            },
        });
        userName.Grows = true;
    }

    protected override float SetDataImpl(ChatMessage chatMsg)
    {
        userName.Text = ChatTexts.GetSenderName(chatMsg) is { Length: > 0 } name ? name : "(unknown user)";
        (sendTime.Text, msg.Text, avatar.Picture) = (ChatTexts.SendTime(chatMsg), chatMsg.Message, ChatTexts.Avatar(chatMsg));

        var head = userName.PreferredSize.X + HeadGap + sendTime.PreferredSize.X;
        // A head of 180 over a message of 300 gives 300. A message of 700 is held at 450, and the
        // bubble is then 450 + 48 + 15 = 513 wide.
        var width = Math.Min(Math.Max(head, msg.PreferredSize.X), WidestText);
        // An empty message still gets the height of one line.
        var height = 60 + MathF.Ceiling(Math.Max(msg.PreferredSize.Y, msg.Font.LineHeight));
        // The image is 4 taller than the height returned, so it reaches below the cell, level with
        // the avatar's foot at -Side.
        bg.Size = new(MathF.Ceiling(width) + 2 * Margin + Tail, height + Side);
        return height;
    }
}
