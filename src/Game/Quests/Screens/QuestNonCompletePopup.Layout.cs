/*
 * Builds the card that describes an unfinished quest, with the handler's OnWillEnter filling in
 * the title and the description. Its buttons only close it, with a result that QuestPopupHandler
 * reads: true makes the list follow the quest's action, false does nothing.
 */
namespace Cellora.Quests;

partial class QuestNonCompletePopupHandler
{
    PopupFrame frame = null!;
    Label description = null!;
    Label lockedHint = null!;
    /// <summary>
    /// OnWillEnter shows this one when the quest has an action and btnOk when it has none. With a
    /// locked package it stays visible but can't be pressed, and lockedHint says why.
    /// </summary>
    HexButton btnGoNow = null!;
    HexButton btnOk = null!;

    protected override SceneObject Layout() => frame = new PopupFrame(width: 544)
    {
        Closed = OnEscape,
        Body =
        {
            Spacing = 24,
            With =
            {
                new Field
                {
                    Height = 0, Padding = 20, Spacing = 20,
                    With =
                    {
                        new Icon("coins_1", 96),
                        (description = new Label("", Fonts.Body)
                        {
                            Grows = true, Wraps = true, Align = Align.Left, Color = Palette.Slate,
                        }),
                    },
                },
                (lockedHint = new Label("Its package is still locked.", Fonts.Caption) { Color = Palette.Umber }),
                (btnGoNow = new HexButton(ButtonLook.Amber, "Go now") { Clicked = OnClickGoNow }),
                (btnOk = new HexButton(ButtonLook.Amber, "OK") { Clicked = OnEscape }),
            },
        },
    };
}
