/*
 * Builds the level page: swiped level pages, a line with their dots and two bundle badges, and a
 * strip for stars, progress, next prize and replay. Layout fills the fields while it builds the
 * tree, so they are null until it has run. OnBuilt needs the finished frame to put the speech
 * bubble on its stage.
 */
using Cellora.Shop;

namespace Cellora.Flow;

partial class LevelSceneHandler
{
    PageFrame frame = null!;
    SwipedPages pages = null!;
    Element pagerLine = null!;
    /// <summary>
    /// Index 0 is the right badge, 1 the left. Both exist before Layout runs, which only places
    /// them.
    /// </summary>
    readonly BundleBadgeUI[] bundles = [BundleAt(Anchor.Right, 1), BundleAt(Anchor.Left, 0)];
    Label starCount = null!;
    Label nextPrize = null!;
    ProgressBar bar = null!;
    HexButton prizeMark = null!;
    HexButton objReplayButton = null!;

    /// <summary>
    /// Arguments are evaluated from first to last: pages must be assigned before pagerLine, which
    /// takes its Indicator from it.
    /// </summary>
    protected override SceneObject Layout() => frame = MenuFrame.Around(OnClick_Form_back,
        pages = new SwipedPages(),
        pagerLine = new Element { Width = 592, With = { pages.Indicator, bundles[0], bundles[1] } },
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
                            // The empty element that grows between the labels takes up the spare
                            // width and pushes the next prize to the far end.
                            Spacing = 12,
                            With =
                            {
                                new Icon("star", 30),
                                (starCount = new Label("", Fonts.Name) { Color = Palette.Cream }),
                                new Element { Grows = true },
                                (nextPrize = new Label("", Fonts.Caption) { Color = Palette.Mist }),
                            },
                        },
                        (bar = new ProgressBar()),
                    },
                },
                (prizeMark = new HexButton(ButtonLook.Flat, "icon_gift", 88) { Name = "prize", Interactable = false }),
                (objReplayButton = new HexButton(ButtonLook.Petrol, "Replay all", "icon_reset")
                {
                    Font = Fonts.Name, Size = new(0, 68), ClickedAsync = HandleOnClickReplayButton,
                }),
            },
        },
        new Element { Height = 12 });

    /// <summary>
    /// The bubble gets a function, so HaveBundle is read whenever it asks, not once here.
    /// </summary>
    protected override void OnBuilt() => frame.Stage.Add(new SpeechBubbleCtrl { HaveBundle = () => HaveBundle }.Layout());

    /// <summary>There are two on offer at most. They stand beside the dots, where they cost the levels the least room.</summary>
    static BundleBadgeUI BundleAt(Anchor side, float pivot) => new() { Anchor = side, Pivot = new(pivot, 0.5f), Y = 6 };
}
