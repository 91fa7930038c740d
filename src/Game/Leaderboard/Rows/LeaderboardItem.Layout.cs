/*
 * Builds the fixed parts of a ranking row once, in the constructor, and sets the colours that tell
 * the player's own row from others. The parts lie side by side: medal or rank, picture, two lines
 * of text, score. They stay for the row's whole life, while SetRank, SetTexts, SetBadge and
 * ShowOwner change what they show, as a pooled row serves one entry after another.
 */
namespace Cellora.Leaderboard;

partial class LeaderboardItem
{
    /// <summary>The team's badge, or a face.</summary>
    protected readonly Icon picture = new("", 62);

    /// <summary>Before the second line, where the picture's place is taken.</summary>
    protected readonly Icon smallBadge = new("", 28) { Active = false };

    /// <summary>Marks the player's own row.</summary>
    protected readonly Pill ownTag = new("You", Palette.Cream, Palette.Slate) { Height = 32 };

    protected readonly Row secondLine;

    readonly Icon medal = new("", 60);
    readonly Label rank = new("", Fonts.Name) { Width = 72, Fit = Fit.Shrink };
    readonly Label title = new("", Fonts.Name) { Fit = Fit.Shorten, Align = Align.Left };
    readonly Label detail = new("", Fonts.Caption) { Fit = Fit.Shorten, Align = Align.Left };
    readonly Pill score = new("", Palette.Linen, Palette.Slate, "star") { Height = 48, Spacing = 12 };

    /// <summary>
    /// Sound is null because OnClick plays the click sound itself, and only for another's row that
    /// has a team.
    /// </summary>
    protected LeaderboardItem()
    {
        (Sound, Clicked) = (null, OnClick);
        (score.Label.Font, score.Padding) = (Fonts.Name, new(12, 0, 16, 0));
        (Body.Padding, Body.Spacing) = (new(12, 0, 16, 0), 10);
        // Both share one cell, and SetRank shows just one of them.
        Body.Add(new Element { Size = new(72), With = { medal, rank } });
        Body.Add(new Element { Size = new(64), With = { picture } });
        Body.Add(new Column("texts")
        {
            Grows = true, Height = RowHeight - 8, Align = Align.Left, Clips = true, // piled-up accents stay in their row
            With =
            {
                new Row { Height = 36, Spacing = 12, With = { title, ownTag } },
                (secondLine = new Row { Height = 28, Spacing = 8, With = { smallBadge, detail } }),
            },
        });
        Body.Add(score);
    }

    /// <summary>
    /// Sets each colour in both cases, or a reused row would keep those of the entry before.
    /// </summary>
    void ShowOwner(bool isMine)
    {
        (Surface, ownTag.Active) = (isMine ? Surface.OwnRow : Surface.Row, isMine);
        title.Color = score.Label.Color = isMine ? Palette.Cream : Palette.Slate;
        rank.Color = isMine ? Palette.Cream : Palette.Umber;
        detail.Color = isMine ? Palette.Mist : Palette.Umber;
        score.Ground = isMine ? Palette.Ink.Fade(0.55f) : Palette.Linen;
    }
}
