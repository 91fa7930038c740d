/*
 * Builds the two looks of a team's facts: a short header with an info button, and the full details
 * for the popup. Either layout creates the labels and icons, keeps them in the fields and puts the
 * holder itself into the tree. Setup fills them afterwards, so a layout must have run first:
 * badge, name, member count and score are written there without a null check.
 */
namespace Cellora.Teams;

partial class TeamInfoHolder
{
    /// <summary>
    /// These point at the elements of the layout that ran last. Running a second one on the same
    /// holder would leave the first without updates.
    /// </summary>
    Icon badgeImage = null!;
    Label teamNameText = null!;
    Label memberCountText = null!;
    Label teamScoreText = null!;

    // Only the popup has these.
    Label? descriptionText;
    /// <summary>
    /// Null after HeaderLayout, so Setup reaches these fields through null checks, and a new one
    /// here needs the same.
    /// </summary>
    Label? reqLevelText;
    Label? teamTypeText;
    Label? teamIdText;
    Icon? closedIcon;

    /// <summary>
    /// The info button opens the popup through OnClickInfo, which calls Setup again when it closes,
    /// so the header shows a changed name or badge without being built anew.
    /// </summary>
    public Element HeaderLayout() => new Field
    {
        Surface = Surface.Row, Height = 112, Padding = new(20, 0, 24, 0), Spacing = 20,
        With =
        {
            this,
            (badgeImage = new Icon("", 80)),
            new Column
            {
                Grows = true, Spacing = 8,
                With =
                {
                    (teamNameText = TeamLook.OneLine(Fonts.Title, Palette.Slate)),
                    new Row
                    {
                        Spacing = 24, With = { TeamLook.MemberCount(out memberCountText), Score(Fonts.Badge, Palette.Umber) },
                    },
                },
            },
            new HexButton(ButtonLook.Petrol, "icon_info", 76) { Sound = TeamLook.ClickSound, Clicked = OnClickInfo },
        },
    };

    /// <summary>
    /// The description gets a width but no height here. Setup measures the wrapped text at this
    /// width and caps it at three lines, so the width must be set before. Setup also hides a blank
    /// description.
    /// </summary>
    public Element DetailLayout() => new Column
    {
        Spacing = 16,
        With =
        {
            this,
            new Row
            {
                Spacing = 20,
                With =
                {
                    (badgeImage = new Icon("", 104)),
                    new Column
                    {
                        Grows = true, Spacing = 6,
                        With =
                        {
                            (teamNameText = TeamLook.OneLine(Fonts.Title, Palette.Slate)),
                            TeamLook.MemberCount(out memberCountText),
                            IdLine(),
                        },
                    },
                },
            },
            (descriptionText = new Label("", Fonts.Body)
            {
                Width = TeamLook.CardWidth, Wraps = true, Fit = Fit.Shorten, Align = Align.TopLeft, Color = Palette.Slate,
            }),
            new Field
            {
                Height = 88, Padding = new(0, 16, 0, 16), Spacing = 0,
                With =
                {
                    Fact("Team score", Score(Fonts.Name, Palette.Slate)),
                    new Plate(Palette.Sand) { Size = new(2, 56) },
                    Fact("Required stars", reqLevelText = new Label("", Fonts.Name) { Color = Palette.Slate }),
                    new Plate(Palette.Sand) { Size = new(2, 56) },
                    Fact("Type", TeamLook.Figure(
                        closedIcon = new Icon("icon_lock", 28, Palette.Slate),
                        teamTypeText = new Label("", Fonts.Name) { Color = Palette.Slate })),
                },
            },
        },
    };

    /// <summary>
    /// Each fact grows, so the three share the width that the two thin plates between them leave.
    /// </summary>
    static Column Fact(string title, Element value) => new()
    {
        Grows = true, Align = Align.Center, Spacing = 6,
        With = { new Label(title, Fonts.Caption) { Color = Palette.Umber }, value },
    };

    /// <summary>
    /// Sets teamScoreText while it builds the row, so a layout may call it just once: after a
    /// second call the first label would stay empty.
    /// </summary>
    Row Score(Font font, Color color) =>
        TeamLook.Figure(new Icon("star", 28), teamScoreText = new Label("", font) { Color = color });

    /// <summary>The button is higher than its line, to be easy to hit.</summary>
    Element IdLine() => new()
    {
        Height = 28,
        With =
        {
            new SoundButton("team id")
            {
                // The size comes on top of the filled line: 28 + 32 makes a button 60 high, while
                // the column still reserves 28.
                Anchor = Anchor.Fill, SizeDelta = new(0, 32), Sound = null, Clicked = OnClickTeamId,
                With =
                {
                    new Row
                    {
                        Anchor = Anchor.Fill, Spacing = 8,
                        With =
                        {
                            new Label("ID", Fonts.Caption) { Color = Palette.Umber },
                            (teamIdText = TeamLook.OneLine(Fonts.Caption, Palette.Umber)),
                            new Icon("icon_copy", 28, Palette.Slate),
                        },
                    },
                },
            },
        },
    };
}
