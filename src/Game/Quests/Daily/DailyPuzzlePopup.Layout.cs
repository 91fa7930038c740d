/*
 * Lays out the daily menu: a line of text above six mode buttons that ring a gift. Five of them
 * come from Slot, which also enters them in dailys, where ShowProgress finds them; the brain
 * button has no DailyMode and is kept and updated on its own.
 */
using System.Numerics;

namespace Cellora.Quests;

partial class DailyPuzzlePopupHandler
{
    Label message = null!;
    DailyButton btnBrain = null!;

    protected override SceneObject Layout() => new PopupFrame("Daily puzzles")
    {
        Closed = Close,
        Body =
        {
            (message = new Label("", Fonts.Body) { Wraps = true, Align = Align.Left, Color = Palette.Umber }),
            new Element("modes")
            {
                Size = new(528, 576),
                With =
                {
                    new Icon("gift_closed", 128),
                    Slot(DailyMode.Easy, "Easy", "daily_easy", new(-164, 96)),
                    Slot(DailyMode.Normal, "Normal", "daily_normal", new(0, 192)),
                    Slot(DailyMode.Hard, "Hard", "daily_hard", new(164, 96)),
                    Slot(DailyMode.Rotate, "Rotate", "icon_rotate", new(-164, -96)),
                    Slot(DailyMode.TimeAttack, "Time attack", "icon_clock", new(0, -192)),
                    (btnBrain = new DailyButton("Brain", "walker_idle") { Offset = new(164, -96), Clicked = OnClickBrain }),
                },
            },
        },
    };

    /// <summary>
    /// Creating the button also registers it. A second slot for the same mode would replace the
    /// entry, and the earlier button would no longer get its progress.
    /// </summary>
    DailyButton Slot(DailyMode mode, string name, string picture, Vector2 place) =>
        dailys[mode] = new DailyButton(name, picture) { Offset = place, Clicked = () => ClickDaily(mode) };
}
