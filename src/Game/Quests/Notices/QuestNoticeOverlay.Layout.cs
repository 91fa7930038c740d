using System.Numerics;
using Cellora.Play;

namespace Cellora.Quests;

partial class QuestNoticeOverlayHandler
{
    // A panel leaves the back button free: whoever aims at that must not land in the quest list.
    const float PanelX = 50;

    /// <summary>For the longest message.</summary>
    const float LeastWidth = 352;

    /// <summary>On both sides of a panel that stands beside the board.</summary>
    const float SideGap = 8;

    static readonly Vector2 panelSize = new(492, 108);

    ListRow questBg = null!;
    Label questTitle = null!;
    ListRow unLockBg = null!;
    Icon unLockIcon = null!;
    Label unLockTitle = null!;
    Label unLockMessage = null!;

    protected override SceneObject Layout() => new Canvas("Canvas")
    {
        (questBg = new ListRow
        {
            Name = "quest notice", Anchor = Anchor.Top, Size = panelSize, X = PanelX, Clicked = GotoQuest,
            Body =
            {
                new Icon("gift_closed", 80),
                Lines(questTitle = Title(), Message("Quest complete!")),
                new Icon("icon_next", 36, Palette.Umber),
            },
        }),
        (unLockBg = new ListRow
        {
            Name = "unlock notice", Anchor = Anchor.Top, Size = panelSize, X = PanelX, Clicked = GotoPackage,
            Body =
            {
                new Field
                {
                    Size = new(72), Align = Align.Center, Padding = 0,
                    With = { (unLockIcon = new Icon("icon_star", 44, Palette.Lagoon)) },
                },
                Lines(unLockTitle = Title(), unLockMessage = Message("")),
            },
        }),
    };

    /// <summary>In a wide window the board and its clock reach up to the edge, so a panel keeps to their right.</summary>
    void PlacePanels()
    {
        var (isWide, side) = (TableLayout.OfScreen().IsWide, Screen.Units.X / 2 - SideGap);
        var width = isWide ? Math.Clamp(side - SideGap - TableLayout.TrayWidth / 2, LeastWidth, panelSize.X) : panelSize.X;
        foreach (var panel in (Element[])[questBg, unLockBg])
            (panel.Width, panel.X) = (width, isWide ? side - width / 2 : PanelX);
    }

    static Column Lines(Label title, Label message) =>
        new() { Grows = true, Spacing = 4, ChildWidth = ChildSize.Fill, With = { title, message } };

    static Label Title() => new("", Fonts.Name) { Fit = Fit.Shorten, Align = Align.Left, Color = Palette.Slate };

    static Label Message(string text) => new(text, Fonts.Caption) { Align = Align.Left, Color = Palette.Umber };
}
