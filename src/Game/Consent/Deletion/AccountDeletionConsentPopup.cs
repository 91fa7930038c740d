namespace Cellora.Consent;

/// <summary>The first step: the player acknowledges each of the two things that will be lost.</summary>
sealed class AccountDeletionConsentPopup : AccountDeletionQuestionPopup
{
    readonly HexSwitch dataNoticeToggle = new("data");
    readonly HexSwitch subscribeNoticeToggle = new("purchases");

    PopupFrame frame = null!;
    float widest;

    protected override bool MayAgree => dataNoticeToggle.IsOn && subscribeNoticeToggle.IsOn;

    public SceneObject Layout(float width) => On(frame = new("Delete your account?", widest = width)
    {
        Closed = Cancel,
        Body =
        {
            QuestionCard.Text("This can't be undone. Switch both on to show that you understand."),
            Notice("My stars, coins, quests and my place in a team are deleted: here, on the server, and in every copy of Cellora that "
                + "shares my account, also one that I have disconnected.", dataNoticeToggle),
            Notice("What I have bought is lost too.", subscribeNoticeToggle),
            AgreeButton(ButtonLook.Petrol, "Continue"),
        },
    });

    /// <summary>No key closes it, so its cross must stay in a window that is made narrow.</summary>
    protected override void OnStarted() =>
        Subscribe(Screen.Resized, _ => frame.Card.Width = Math.Min(widest, frame.Width - 2 * PageFrame.Margin));

    Field Notice(string text, HexSwitch toggle)
    {
        toggle.Changed += _ => CheckStatus();
        var words = QuestionCard.Text(text);
        (words.Grows, words.Color) = (true, Palette.Slate);
        return new() { Height = 0, With = { words, toggle } };
    }
}
