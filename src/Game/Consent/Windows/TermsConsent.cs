namespace Cellora.Consent;

/// <summary>A window that lets the player start once everything is switched on that the game can't do without.</summary>
[Guarded(GuardFamily.Platform)]
abstract class TermsConsent : BaseConsent
{
    protected HexSwitch TermsOfServiceToggle { get; } = new("terms");

    protected HexButton StartButton { get; } = new(ButtonLook.Amber, "StartPlaying") { Name = "start", Width = 360 };

    protected virtual bool IsAgreed => TermsOfServiceToggle.IsOn;

    /// <summary>Nothing is agreed to beforehand.</summary>
    public override void Initialize(JxConsentSetting setting)
    {
        base.Initialize(setting);
        foreach (var toggle in Owner.FindAllBelow<Toggle>())
        {
            toggle.IsOn = false;
            toggle.Changed += _ => CheckToggleStatus();
        }
        StartButton.Clicked = OnClickStartPlayingButton;
        CheckToggleStatus();
    }

    public void OnClickStartPlayingButton()
    {
        if (!IsAgreed)
            return;
        Platform.IsTOSAgreed = true;
        KeepOptionalAnswers();
        Confirm();
    }

    protected virtual void KeepOptionalAnswers() { }

    [Guarded(GuardFamily.Game)]
    void CheckToggleStatus() => StartButton.Interactable = IsAgreed;
}
