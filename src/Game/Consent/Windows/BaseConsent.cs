namespace Cellora.Consent;

/// <summary>A window of the consent controller. It stores what the player chose, and then says that it is done.</summary>
[Guarded(GuardFamily.Platform)]
abstract partial class BaseConsent : Component
{
    public event Action? Confirmed;

    /// <summary>Once, when the window has been built.</summary>
    public virtual void Initialize(JxConsentSetting setting)
    {
        foreach (var label in Owner.FindAllBelow<Label>())
            FindAndLocalizeAllText.NameCompany(label, setting);
    }

    public virtual void Show() => Owner.Active = true;

    public virtual void Hide() => Owner.Active = false;

    protected void Confirm()
    {
        Hide();
        Confirmed.Raise();
    }
}
