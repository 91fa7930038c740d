namespace Cellora.Consent;

/// <summary>A window of the deletion dialogue. While it shows, it is among those that the back key reaches.</summary>
[Guarded(GuardFamily.Platform)]
abstract class AccountDeletionPopupBase : Component, ICancelablePopup
{
    public abstract void Cancel();

    protected override void OnEnabled() => AccountDeletionHelper.AddCancelablePopup(this);

    protected override void OnDisabled() => AccountDeletionHelper.RemoveCancelablePopup(this);

    protected SceneObject On(PopupFrame frame)
    {
        frame.Add(this);
        return frame;
    }
}
