/*
 * Builds the window and fills the fields that SetLocalization later writes to. The component sits
 * directly on the canvas, beside the frame, so the Owner.Destroy in OnClickContinue takes the
 * whole window away.
 */
namespace Cellora.Consent;

partial class ATTPromptManager
{
    PopupFrame frame = null!;
    /// <summary>
    /// Both labels start empty; when the table has no entry for the language they stay so, and the
    /// button keeps "Continue".
    /// </summary>
    Label txtSubtitle = null!;
    Label txtDescription = null!;
    HexButton continueButton = null!;

    public static SceneObject Template() => new ATTPromptManager().Layout();

    Canvas Layout() => new()
    {
        Order = DrawOrder.Consent,
        Reference = Screen.Reference * 0.8f, // the description's sizes are in a phone's points, larger than our units
        With =
        {
            this,
            (frame = new PopupFrame(width: 472)
            {
                Body =
                {
                    (txtSubtitle = new Label("", Fonts.Badge) { Wraps = true, Color = Palette.Slate }),
                    (txtDescription = new Label("", Fonts.Body) { Wraps = true, Color = Palette.Umber }),
                    (continueButton = new HexButton(ButtonLook.Amber, "Continue")
                    {
                        Size = new(240, 68), Font = Fonts.Name, Clicked = OnClickContinue,
                    }),
                },
            }),
        },
    };
}
