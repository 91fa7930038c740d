using System.Numerics;

namespace Cellora.Play;

// The card takes the place of tray and tools, and the page dims all but the finished board.
partial class ClearPopupHandler
{
    /// <summary>With less room the prize stands beside the title.</summary>
    const float TallCard = 400;

    /// <summary>With less room the progress stands there too, without a ground of its own.</summary>
    const float LowCard = 300;

    Panel card = null!;
    Row head = null!;
    Label title = null!;
    Column words = null!;
    Field messageRoot = null!;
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
                    With =
                    {
                        (words = new Column { Align = Align.Left, With = { (title = new Label("", Fonts.Headline) { Color = Palette.Slate }) } }),
                    },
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
        (card.Padding, card.Spacing) = (new(32, isLow ? 20 : 28, 32, 20), isLow ? 16 : 20);
        praise.Size = new Vector2(1, 1 / HexOutline.Regular) * (isTall ? 120 : 92);
        praise.AttachTo(isTall ? card : head);
        praise.Index = 0;

        words.Grows = isLow;
        messageRoot.AttachTo(isLow ? words : card);
        btnRoot.Index = card.Children.Count - 1;
        messageRoot.Surface = isLow ? new(Palette.Cream, 0) : Surface.Field;
        messageRoot.Padding = isLow ? default : new(16, 12, 16, 12);
        messageRoot.Height = isLow ? 32 : Field.Tall;
        packageName.Active = !isLow;
    }
}
