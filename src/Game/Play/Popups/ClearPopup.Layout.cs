using System.Numerics;

namespace Cellora.Play;

// The card takes the place of tray and tools, and the page dims all but the finished board.
partial class ClearPopupHandler
{
    /// <summary>With less room the prize stands beside the title.</summary>
    const float TallCard = 400;

    /// <summary>With less room everything moves closer together.</summary>
    const float LowCard = 300;

    Panel card = null!;
    Row head = null!;
    Label title = null!;
    Element messageRoot = null!;
    Label packageName = null!;
    ProgressBar bar = null!;
    Label percent = null!;
    Row btnRoot = null!;
    HexButton btnNext = null!;

    protected override SceneObject Layout()
    {
        card = new Panel
        {
            Anchor = Anchor.Bottom, Pivot = new(0.5f, 0), Width = TableLayout.TrayWidth, Align = Align.Center,
            With =
            {
                (praise = new Praise("star", 112)),
                (head = new Row
                {
                    Align = Align.Center, Spacing = 16,
                    With = { (title = new Label("", Fonts.Headline) { Color = Palette.Slate }) },
                }),
                (messageRoot = new Field
                {
                    (packageName = new Label("", Fonts.Body) { Fit = Fit.Shorten, Color = Palette.Umber }),
                    (bar = new ProgressBar { Grows = true }),
                    (percent = new Label("", Fonts.Name) { Width = 92, Align = Align.Right, Color = Palette.Slate }),
                }),
                (btnRoot = new Row
                {
                    Spacing = 16,
                    With =
                    {
                        ReplayButton(OnClickReplay),
                        (btnNext = new HexButton(ButtonLook.Amber, "Next") { Grows = true, Clicked = OnClickNext }),
                    },
                }),
            },
        };
        Owner.Add(new RiseAnimation(card));
        return new Element { Anchor = Anchor.Fill, CatchesPointer = true, With = { card } };
    }

    void PlaceCard()
    {
        var table = TableLayout.OfScreen();
        var room = table.TrayTop + 12 - table.ToolsBottom;
        (card.Y, card.Height) = (table.ToolsBottom, room);
        var (isTall, isLow) = (room >= TallCard, room < LowCard);
        (card.Padding, card.Spacing) = (new(32, isLow ? 16 : 28, 32, isLow ? 8 : 20), isLow ? 8 : 20);
        messageRoot.Height = isLow ? 48 : 72;
        praise.Size = new Vector2(1, 1 / HexOutline.Regular) * (isTall ? 120 : isLow ? 68 : 92);
        praise.AttachTo(isTall ? card : head);
        praise.Index = 0;
    }
}
