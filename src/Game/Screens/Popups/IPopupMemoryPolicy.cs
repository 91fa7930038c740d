namespace Cellora;

/// <summary>Where the popups come from that nobody has registered, and where they go after use.</summary>
interface IPopupMemoryPolicy
{
    /// <summary>Nothing when none can be made.</summary>
    Task<IPopupHandler?> LoadPopup(string popupName);

    /// <summary>False for a popup that didn't come from here.</summary>
    bool DestroyPopup(string popupName);
}
