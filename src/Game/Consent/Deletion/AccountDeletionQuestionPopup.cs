namespace Cellora.Consent;

/// <summary>One of the two steps of the dialogue: its button wakes up once the player has done what it asks.</summary>
[Guarded(GuardFamily.Platform)]
abstract class AccountDeletionQuestionPopup : AccountDeletionPopupBase
{
    HexButton agreeBtn = null!;

    event Action? OnDidClickAgree;
    event Action? OnDidClickClose;

    protected abstract bool MayAgree { get; }

    public void Initialize(Action agree, Action close)
    {
        OnDidClickAgree += agree;
        OnDidClickClose += close;
    }

    public override void Cancel() => OnDidClickClose.Raise();

    protected HexButton AgreeButton(ButtonLook look, string text) =>
        agreeBtn = new(look, text) { Width = 360, Interactable = false, Clicked = OnClickAgreeButton };

    protected void CheckStatus() => agreeBtn.Interactable = MayAgree;

    void OnClickAgreeButton()
    {
        if (MayAgree)
            OnDidClickAgree.Raise();
    }
}
