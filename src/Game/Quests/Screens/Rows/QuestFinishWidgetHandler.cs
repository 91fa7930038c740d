/*
 * Shows a collected quest as a flat row with its title, a crown and a check mark. It derives
 * straight from QuestWidgetHandler, having no progress, "New" badge or press to handle.
 */
namespace Cellora.Quests;

/// <summary>The row of a quest whose reward was taken.</summary>
sealed class QuestFinishWidgetHandler : QuestWidgetHandler
{
    Label title = null!;

    /// <summary>
    /// The boxes around the icons are as wide as the picture and button of an open row, so the
    /// titles line up.
    /// </summary>
    protected override ListRow Layout() => new()
    {
        Surface = Surface.FlatRow, Interactable = false,
        Body =
        {
            Spacing = 20,
            With =
            {
                new Element { Size = new(PictureSize), With = { new Icon("crown", 56) } },
                (title = new Label("", Fonts.Name) { Grows = true, Fit = Fit.Shorten, Align = Align.Left, Color = Palette.Mist }),
                new Element { Size = new(76), With = { new Icon("icon_check", 40, Palette.IdleText) } },
            },
        },
    };

    protected override void DoDataExchange() => title.Text = Quest.title;
}
