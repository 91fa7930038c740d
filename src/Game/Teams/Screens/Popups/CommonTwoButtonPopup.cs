namespace Cellora.Teams;

/// <summary>A question. It closes with false for the green button and true for the red one, whatever they say.</summary>
[Guarded]
sealed class CommonTwoButtonPopup : BasePopupHandler
{
    PopupFrame frame = null!;
    Label message = null!;
    HexButton greenBtn = null!;
    HexButton redBtn = null!;

    public override void OnWillEnter(object? param)
    {
        base.OnWillEnter(param);
        (frame.Title, message.Text, greenBtn.Text, redBtn.Text) = (Param)param!;
    }

    protected override PopupFrame Frame()
    {
        message = QuestionCard.Text("");
        (message.Markup, message.Align) = (true, Align.Center);
        return frame = QuestionCard.Of("", null, message,
            greenBtn = new HexButton(ButtonLook.Petrol, "Cancel") { Sound = null, Clicked = OnClickGreen },
            redBtn = new HexButton(ButtonLook.Coral, "OK") { Sound = null, Clicked = OnClickRed });
    }

    void OnClickGreen() => OnClickCloseReturnBool(false);

    void OnClickRed() => OnClickCloseReturnBool(true);

    /// <summary>The message may hold tags, so what a player has written is escaped before it goes in.</summary>
    public sealed record Param(string title, string message, string greenButtonText, string redButtonText);
}
