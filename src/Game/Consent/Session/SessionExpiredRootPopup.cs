namespace Cellora.Consent;

/// <summary>The canvas of the notice.</summary>
[Guarded(GuardFamily.Platform)]
sealed class SessionExpiredRootPopup : Component
{
    const string RootName = "SessionExpired/SessionExpiredRoot";
    const string QuitName = "SessionExpired/SessionExpiredQuit";

    public IScreenOrientationProvider OrientationProvider { get; set; } = new ScreenOrientationProvider();

    public static void AddTemplates()
    {
        Templates.Add(RootName, static () => DialogueWindows.Root(new SessionExpiredRootPopup()));
        Templates.Add(QuitName, static () => new SessionExpiredQuitPopup().Layout());
    }

    [NonTryCatchable]
    public static SessionExpiredRootPopup Instantiate() => DialogueWindows.Make<SessionExpiredRootPopup>(RootName);

    /// <returns>Whether the notice shows.</returns>
    public bool Show(Action quitCallback)
    {
        DialogueWindows.Make<SessionExpiredQuitPopup>(QuitName, Owner).Initialize(quitCallback);
        return true;
    }

    protected override void OnCreated() => Subscribe(Screen.Resized, _ => OnEnabled());

    protected override void OnEnabled() => PopupUtility.UpdateUIWithOrientation(this, OrientationProvider.GetOrientation());
}
