namespace Cellora.Teams;

partial class InputNamePopup
{
    PopupFrame frame = null!;
    TextBox inputField = null!;
    Label errorMessage = null!;
    HexButton okButton = null!;

    protected override PopupFrame Frame() => frame = new("Your name")
    {
        Closed = OnClickClose,
        Body =
        {
            QuestionCard.Text("Other players see it in teams, in the chat and in the ranking. It can't be changed later."),
            (inputField = new TextBox("Type a name") { MaxLength = 16 }),
            new Row
            {
                Height = 32, // kept while there is no complaint, or the card would jump at the third letter
                With =
                {
                    (errorMessage = new Label("", Fonts.Caption)
                    {
                        Markup = true, Icons = ["coin", "star", "crown", "gift_closed", "chest_closed", "warning"],
                        Color = Palette.CoralText,
                    }),
                },
            },
            (okButton = new HexButton(ButtonLook.Amber, "OK") { Sound = TeamLook.ClickSound, Clicked = OnClickOK }),
        },
    };
}
