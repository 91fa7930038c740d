namespace Cellora.Teams;

/// <summary>The small things that several team screens are made of.</summary>
static class TeamLook
{
    public const string ClickSound = "band_button_click";

    /// <summary>Of what lies on a page, and of what lies in a popup.</summary>
    public const float PageWidth = PageFrame.ColumnWidth - 2 * PageFrame.Margin, CardWidth = 528;

    /// <summary>For a name that somebody has typed: it stays in its line, and its tags are only letters.</summary>
    public static Label OneLine(Font font, Color color) =>
        new("", font) { Height = font.LineHeight, Fit = Fit.Shorten, Align = Align.Left, Color = color };

    /// <summary>The number comes from another player's game, so it may be one that we have no picture for.</summary>
    public static string Badge(int badgeIndex) =>
        TeamDBController.Instance.GetTeamBadgeSpriteKey(
            badgeIndex is >= 0 and < SelectBadgePopup.TotalBadgeCount ? badgeIndex : 0);

    public static string Fraction(int part, int whole) => FormattableString.Invariant($"{part}/{whole}");

    public static string MemberCountOf(Team team) => Fraction(team.CurrentMemberCount, team.MaxMemberCount);

    public static Row MemberCount(out Label count) =>
        Figure(new Icon("icon_team", 26, Palette.Umber), count = new Label("", Fonts.Caption) { Color = Palette.Umber });

    public static Row Figure(Icon icon, Label value) => new() { FitsWidth = true, Spacing = 8, With = { icon, value } };

    /// <summary>A text box with a button beside it that does what the enter key does.</summary>
    public static Row InputLine(TextBox box, string icon, string buttonName, Action submit)
    {
        box.Grows = true;
        box.Submitted += submit;
        var button = new HexButton(ButtonLook.Amber, icon, 82) { Name = buttonName, Sound = ClickSound, Clicked = submit };
        return new() { Spacing = 14, With = { box, button } };
    }
}
