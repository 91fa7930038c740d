/*
 * Builds the form's rows and keeps the controls that the rest of the class reads and fills. Layout
 * must run before Setup and OnCreated, which use these controls. The same form serves founding and
 * editing: with a fixed name, the text box is hidden and a plain label shows the name instead.
 */
namespace Cellora.Teams;

partial class TeamEditHolder
{
    /// <summary>
    /// Exists even when the name is fixed and the box hidden, because teamData.Name is copied back
    /// from its text.
    /// </summary>
    TextBox teamName = null!;
    TextBox teamDesc = null!;
    /// <summary>
    /// Stays null unless the name is fixed, so Setup fills it only if it is there.
    /// </summary>
    Label? fixedName;
    Label nameTextLength = null!;
    Label descTextLength = null!;
    Label teamType = null!;
    Label requiredLevelText = null!;
    Icon badgeFlag = null!;

    /// <param name="isNameFixed">
    /// A team keeps the name that it was founded with. The form for a new one stands closer: it shares the lowest window with tabs and
    /// price.
    /// </param>
    public Element Layout(bool isNameFixed = false) => new Column
    {
        Spacing = isNameFixed ? 12 : 8,
        With =
        {
            this,
            new Field
            {
                Height = 76,
                With =
                {
                    Heading("Badge"),
                    (badgeFlag = new Icon("", 64)),
                    new SmallButton(ButtonLook.Petrol, "Browse")
                    {
                        Sound = TeamLook.ClickSound, ClickedAsync = OnClickBadgeBrowse,
                    },
                },
            },
            NameLine(isNameFixed),
            (teamName = new TextBox("Name your team") { MaxLength = 20, Active = !isNameFixed }),
            Counted("Description", out descTextLength),
            (teamDesc = new TextBox("What is it about?") { MaxLength = 100, MultiLine = true }),
            Stepper("Type", out teamType, OnClickTeamType, OnClickTeamType),
            Stepper("Required stars", out requiredLevelText, () => OnClickRequiredLevel(-1), () => OnClickRequiredLevel(1)),
        },
    };

    /// <summary>A name that stays is a line to read, with no box that asks to be typed in.</summary>
    Row NameLine(bool isFixed)
    {
        // The counter is made for a fixed name too, and only hidden below: OnChangedTeamName
        // writes to it in both cases.
        var line = Counted("Name", out nameTextLength);
        if (!isFixed)
            return line;
        nameTextLength.Active = false;
        // The heading stops growing, so that the name added next takes the rest of the row and
        // stands at its right end.
        line.FindBelow<Label>()!.Grows = false;
        line.Add(fixedName = TeamLook.OneLine(Fonts.Name, Palette.Slate));
        (line.Spacing, fixedName.Grows, fixedName.Align) = (24, true, Align.Right);
        return line;
    }

    /// <summary>
    /// Growing makes the heading take the free width, which pushes what follows it to the right end
    /// of the row.
    /// </summary>
    static Label Heading(string text) => new(text, Fonts.Strong) { Grows = true, Align = Align.Left, Color = Palette.Slate };

    static Row Counted(string title, out Label counter) => new()
    {
        Padding = new(16, 0, 16, 0),
        With = { Heading(title), (counter = new Label("", Fonts.Caption) { Color = Palette.Umber }) },
    };

    /// <summary>
    /// A row with a value between two arrows. Type passes the same handler for both, since with two
    /// states either direction is a switch. Required stars passes -1 and 1, which become steps of
    /// 50: down from 50 gives 0, and down from 0 stays at 0. The title goes into the buttons'
    /// names, as in "Type down", to tell the rows apart.
    /// </summary>
    static Field Stepper(string title, out Label value, Action down, Action up) => new()
    {
        Height = 76, Padding = new(16, 6, 12, 0), Spacing = 4,
        With =
        {
            Heading(title),
            new HexButton(ButtonLook.Petrol, "icon_back", 68)
            {
                Name = $"{title} down", Sound = TeamLook.ClickSound, Clicked = down,
            },
            (value = new Label("", Fonts.Name) { Width = 108, Fit = Fit.Shrink, Color = Palette.Slate }),
            new HexButton(ButtonLook.Petrol, "icon_next", 68) { Name = $"{title} up", Sound = TeamLook.ClickSound, Clicked = up },
        },
    };
}
