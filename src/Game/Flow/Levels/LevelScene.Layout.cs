namespace Cellora.Flow;

partial class LevelSceneHandler
{
    PageFrame frame = null!;
    SwipedPages pages = null!;
    Label starCount = null!;
    Label nextPrize = null!;
    ProgressBar bar = null!;
    HexButton prizeMark = null!;
    HexButton objReplayButton = null!;

    protected override SceneObject Layout() => frame = MenuFrame.Around(OnEscape,
        pages = new SwipedPages(),
        pages.Indicator,
        new Field
        {
            Surface = Surface.Strip, Size = new(592, 104), Padding = new(24, 0, 16, 0), Spacing = 24,
            With =
            {
                new Column
                {
                    Grows = true, Spacing = 12,
                    With =
                    {
                        new Row
                        {
                            Spacing = 12,
                            With =
                            {
                                new Icon("star", 30),
                                (starCount = new Label("", Fonts.Name) { Grows = true, Align = Align.Left, Color = Palette.Cream }),
                                (nextPrize = new Label("", Fonts.Caption) { Color = Palette.Mist }),
                            },
                        },
                        (bar = new ProgressBar()),
                    },
                },
                (prizeMark = new HexButton(ButtonLook.Flat, "icon_gift", 88) { Name = "prize", Interactable = false }),
                (objReplayButton = new HexButton(ButtonLook.Petrol, "Replay", "icon_reset")
                {
                    Font = Fonts.Name, Size = new(0, 68), ClickedAsync = HandleOnClickReplayButton,
                }),
            },
        },
        new Element { Height = 12 });
}
