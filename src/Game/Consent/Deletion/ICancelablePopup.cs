namespace Cellora.Consent;

interface ICancelablePopup
{
    /// <summary>What the back key does while this is in front.</summary>
    void Cancel();
}
