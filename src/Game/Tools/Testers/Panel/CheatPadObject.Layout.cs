/*
 * Builds the object tree of the testers' panel: this component, the two gesture detectors and a
 * canvas that starts inactive. A held gesture calls OnGestureAccepted, which opens the canvas, and
 * the close button calls OnClickClose. Layout also fills canvas, tabBar and viewParent, which the
 * rest of the class uses without a null check, so it has to run before the panel is opened or
 * given a tab.
 */
namespace Cellora.Tools;

partial class CheatPadObject
{
    /// <summary>
    /// At the default smallest canvas width of 720 this leaves a margin of 16 on each side: (720 -
    /// 688) / 2.
    /// </summary>
    const float PanelWidth = 688;

    Canvas canvas = null!;
    Row tabBar = null!;
    Element viewParent = null!;

    /// <summary>The detectors stand beside the canvas, which is inactive until they open it.</summary>
    public SceneObject Layout() => new()
    {
        this,
        new PreserveSceneObject(),
        new MultiTouchGestureDetector { onGestureAccepted = OnGestureAccepted },
        new RightClickGestureDetector { onGestureAccepted = OnGestureAccepted },
        (canvas = new Canvas
        {
            Active = false,
            Order = DrawOrder.Testers,
            With =
            {
                new Plate(Palette.Dimming) { Anchor = Anchor.Fill, CatchesPointer = true },
                new Column
                {
                    Anchor = new(new(0.5f, 0), new(0.5f, 1)),
                    SizeDelta = new(PanelWidth, -40),
                    Spacing = 16,
                    With =
                    {
                        TitleBar(),
                        (tabBar = new Row { Height = 60, Spacing = 8, ChildWidth = ChildSize.Fill }),
                        new Panel
                        {
                            Grows = true,
                            Padding = 24,
                            ChildWidth = ChildSize.Fill,
                            With = { (viewParent = new Element { Grows = true }) },
                        },
                    },
                },
            },
        }),
    };

    /// <summary>
    /// The "Hot keys" button does nothing while HotKeyHelper has no view.
    /// </summary>
    Row TitleBar() => new()
    {
        Height = 64,
        Spacing = 16,
        With =
        {
            new Label("Tester's panel", Fonts.Title) { Grows = true, Align = Align.Left, Color = Palette.Cream },
            new SmallButton(ButtonLook.Petrol, "Hot keys") { Clicked = static () => HotKeyHelper.HotKeyView?.ShowAsync() },
            new HexButton(ButtonLook.Petrol, "icon_close", 68) { Clicked = OnClickClose },
        },
    };
}
