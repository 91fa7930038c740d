/*
 * Shows a notice and its time on a strip that is as wide as both need, but no wider than the list.
 * SetDataImpl sets the texts, gives the title what the time leaves free, and then measures how the
 * title wraps.
 */
namespace Cellora.Teams;

/// <summary>What has happened in the team, on a quiet strip in the middle.</summary>
sealed class TeamChatSystem : ChatMessageElement
{
    const float Margin = 24;
    const float Gap = 16;

    readonly Plate strip;
    readonly Label title;
    readonly Label time;

    public TeamChatSystem() => Add(strip = new Plate(Surface.Strip.Face, 22)
    {
        (title = new Label("", Fonts.Badge)
        {
            Anchor = Anchor.Left, Pivot = new(0, 0.5f), X = Margin, Wraps = true, Align = Align.Left, Color = Palette.Cream,
        }),
        (time = new Label("", Fonts.Caption)
        {
            Anchor = Anchor.Right, Pivot = new(1, 0.5f), X = -Margin, Align = Align.Right, Color = Palette.Mist,
        }),
    });

    protected override float SetDataImpl(ChatMessage chatMsg)
    {
        (title.Text, time.Text) = (ChatTexts.Rightwards(chatMsg.Message), ChatTexts.SendTime(chatMsg));
        // With a time 60 wide this is 48 + 16 + 60 = 124. A title of 200 then makes a strip of
        // 324.
        var around = 2 * Margin + Gap + time.PreferredSize.X;
        // The width must be set before PreferredSize is read, since the title's height depends on
        // where it wraps.
        title.Width = Width - around;
        var text = title.PreferredSize;
        strip.Size = new(Math.Min(text.X + around, Width), 20 + Math.Max(text.Y, title.Font.LineHeight));
        return strip.Height;
    }
}
