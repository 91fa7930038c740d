/*
 * Builds the row shared by quests that are unfinished or wait to be collected. A subclass's
 * parameterless Layout passes in the picture and the button's icon, and the fields assigned here
 * are filled later, when SetData calls DoDataExchange.
 */
namespace Cellora.Quests;

partial class OpenQuestWidgetHandler
{
    /// <summary>
    /// Left to the subclasses, which fill them differently: a waiting reward sets the bar to 1 and
    /// hides the rate, while an unfinished quest shows its own progress.
    /// </summary>
    protected ProgressBar progress = null!;
    protected Label clearRate = null!;

    Label title = null!;
    Label desc = null!;
    /// <summary>
    /// Show sets it from QuestBook.IsNew, and MarkSeen hides it after a press.
    /// </summary>
    Badge newIcon = null!;

    /// <summary>
    /// The row and its button share OnClick_Self, so a press on either has the same result.
    /// </summary>
    protected ListRow Layout(Element picture, string buttonIcon) => new()
    {
        Clicked = OnClick_Self,
        Body =
        {
            Spacing = 20,
            With =
            {
                picture,
                new Column
                {
                    Grows = true, Spacing = 2, ChildWidth = ChildSize.Fill,
                    With =
                    {
                        (title = new Label("", Fonts.Name) { Fit = Fit.Shorten, Align = Align.Left, Color = Palette.Slate }),
                        (desc = new Label("", Fonts.Caption) { Wraps = true, Align = Align.Left, Color = Palette.Umber }),
                        new Row
                        {
                            Height = 28, Spacing = 12,
                            With =
                            {
                                (progress = new ProgressBar { Grows = true }),
                                (clearRate = new Label("", Fonts.Caption) { Align = Align.Right, Color = Palette.Umber }),
                            },
                        },
                    },
                },
                new HexButton(ButtonLook.Petrol, buttonIcon, 76) { Clicked = OnClick_Self },
            },
        },
        With = { (newIcon = new Badge("New") { Offset = new(-16, 0), Active = false }) },
    };
}
