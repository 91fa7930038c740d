/*
 * Shows the kit's widgets in use: a page with tabs, search and a scrolling column, a page in its
 * empty state, and a sheet of drawings. The private helpers each build one row or panel for the
 * scrolling column of Widgets, with a different surface, state or way of sharing the width. The
 * data is fixed, and the click handlers set here only show a toast.
 */
namespace Cellora.Gallery;

static class WidgetSamples
{
    [Sample]
    static PageFrame Widgets() => new("Widgets", "All that the kit holds")
    {
        Back = () => Toast.Show("There is no way back"),
        Corner = { new Pill(Digits.Group(1240), Palette.Ink.Fade(0.55f), Palette.Cream, "coin") },
        Body =
        {
            new Tabs(("Players", "icon_player"), ("Teams", "icon_team"), ("Friends", "icon_heart")),
            new SubTabs(("My country", "icon_pin"), ("World", "icon_globe")),
            new Row
            {
                Spacing = 16,
                With = { new TextBox("Team name") { Grows = true }, new HexButton(ButtonLook.Amber, "icon_search", 80) },
            },
            new ScrollColumn { Body = { Package(), LockedPackage(), OwnRank(), new ProgressBar { Value = 0.45f }, Rewards() } },
        },
    };

    [Sample]
    static PageFrame EmptyState() => new("Teams")
    {
        HasBanner = false,
        Body =
        {
            new StateView("icon_search", "Find a team", "Type at least three characters.")
            {
                new HexButton(ButtonLook.Petrol, "Show suggestions")
                {
                    Font = Fonts.Name, Width = 360, Clicked = () => Toast.Show("No Results!"),
                },
            },
            new Toast("A toast grows with its text, and breaks its lines when that is very long."),
        },
    };

    [Sample]
    static Grid Drawings()
    {
        // Twelve columns of 48 with eleven gaps of 4 make the sheet 620 wide. The names come from
        // Sprites itself, so no list has to be kept here.
        var sheet = new Grid { Columns = 12, CellSize = new(48), Spacing = new(4) };
        foreach (var name in Sprites.Names)
            sheet.Add(new Icon(name, 48));
        return sheet;
    }

    /// <summary>
    /// The column grows into the width that the icon and the button leave. The bar takes 11 / 20f =
    /// 0.55; without the f the whole numbers would divide to 0.
    /// </summary>
    static ListRow Package() => new()
    {
        Height = 128,
        Body =
        {
            new Icon("gift_closed", 96),
            new Column
            {
                Grows = true, Spacing = 6,
                With =
                {
                    new Label("Meadow", Fonts.Name) { Color = Palette.Slate },
                    new ProgressBar { Value = 11 / 20f },
                    new Label("11 of 20", Fonts.Caption) { Color = Palette.Umber },
                },
            },
            new HexButton(ButtonLook.Petrol, "icon_next", 76),
        },
    };

    static ListRow LockedPackage() => new()
    {
        Height = 104, Surface = Surface.FlatRow, Interactable = false,
        Body =
        {
            new Label("Heather", Fonts.Name) { Grows = true, Align = Align.Left, Color = Palette.Mist },
            new Icon("icon_lock", 40, Palette.Mist),
        },
    };

    /// <summary>
    /// The long name may be shortened, and the empty element that grows takes up what width is
    /// left, which pushes the last pill to the far end of the row.
    /// </summary>
    static ListRow OwnRank() => new()
    {
        Surface = Surface.OwnRow,
        Body =
        {
            new Icon("rank_medal_1", 60),
            new Icon("img_teamBadge_01", 60),
            new Label("Pebblewhisk of the long name", Fonts.Name) { Fit = Fit.Shorten, Color = Palette.Cream },
            new Pill("You", Palette.Cream, Palette.Slate),
            new Element { Grows = true },
            new Pill(Digits.Group(5872), Palette.Ink.Fade(0.45f), Palette.Cream, "star"),
        },
    };

    static Panel Rewards() => new()
    {
        new Label("A panel is as high as what it holds, and a text that wraps is as wide as the panel.", Fonts.Body)
        {
            Wraps = true, Align = Align.Left, Color = Palette.Umber,
        },
        new Field
        {
            new Label("Reward", Fonts.Body) { Grows = true, Align = Align.Left, Color = Palette.Umber },
            new Icon("coin", 40),
            new Label("+ 20", Fonts.Name) { Color = Palette.Slate },
        },
    };
}
