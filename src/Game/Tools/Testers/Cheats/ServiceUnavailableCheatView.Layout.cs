/*
 * Builds the column of the maintenance tab: two status labels, which the timer rewrites, a box for
 * seconds, and buttons bound to the handlers of the class. Layout assigns the three fields while
 * it builds, so they are null until it has run, and the component must not be enabled before.
 */
namespace Cellora.Tools;

partial class ServiceUnavailableCheatView
{
    Label statusText = null!;
    Label onStartStatusText = null!;
    /// <summary>
    /// Takes ASCII digits alone, so no sign or point gets in by typing, but it may be left empty or
    /// hold 0; BlockSeconds covers both.
    /// </summary>
    TextBox blockSecondsInput = null!;

    public SceneObject Layout() => new Column
    {
        Spacing = 16,
        With =
        {
            this,
            new Recycler(),
            (statusText = new Label("", Fonts.Name) { Wraps = true, Align = Align.Left, Color = Palette.Slate }),
            (onStartStatusText = new Label("", Fonts.Body) { Wraps = true, Align = Align.Left, Color = Palette.Umber }),
            new SmallButton(ButtonLook.Petrol, "Show the alert") { Clicked = OnClickShowAlert },
            new Element { Height = 8 },
            new Label("Only the server begins or ends a maintenance. These buttons read its state again.", Fonts.Caption)
            {
                Wraps = true, Align = Align.Left, Color = Palette.Umber,
            },
            CheatPadLabel.Before("Block seconds", blockSecondsInput = new TextBox("60") { Accepts = char.IsAsciiDigit }),
            Pair(("Set with Retry-After", OnClickSetWithRetryAfter), ("Set without", OnClickSetWithoutRetryAfter)),
            Pair(("Clear", OnClickClear), ("From the next launch", OnClickToggleOnStart)),
        },
    };

    /// <summary>
    /// Each tuple gives one button its text and its handler.
    /// </summary>
    static Row Pair((string Text, Action Clicked) left, (string Text, Action Clicked) right) => new()
    {
        Spacing = 16,
        ChildWidth = ChildSize.Fill,
        With =
        {
            new SmallButton(ButtonLook.Quiet, left.Text) { Clicked = left.Clicked },
            new SmallButton(ButtonLook.Quiet, right.Text) { Clicked = right.Clicked },
        },
    };
}
