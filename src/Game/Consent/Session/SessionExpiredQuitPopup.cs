namespace Cellora.Consent;

sealed class SessionExpiredQuitPopup : Component
{
    event Action? OnDidClickOk;

    public void Initialize(Action ok) => OnDidClickOk += ok;

    public SceneObject Layout()
    {
        var frame = DialogueWindows.Notice("Session expired", "icon_clock",
            "You were logged out.\nStart the game again to go on.",
            new(ButtonLook.Amber, "Quit game") { IsSerious = true, Clicked = OnClickOkButton });
        frame.Add(this);
        return frame;
    }

    void OnClickOkButton()
    {
        OnDidClickOk.Raise();
        App.Quit();
    }
}
