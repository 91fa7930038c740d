namespace Cellora.Leaderboard;

/// <summary>The host of one half of the social page. It stays active, outside the picture that it shows and hides.</summary>
[Guarded]
abstract class SocialPanel : Component
{
    const float CloseDelay = 0.3f;

    /// <summary>The player has closed it with its own button.</summary>
    public event Action? OnClose;

    /// <summary>Makes its picture, which fills the window and is inactive until it is shown.</summary>
    public abstract Element Layout();

    /// <param name="activate">Whether it comes or goes.</param>
    /// <param name="onHidden">Given when it comes, and called once when it goes.</param>
    public abstract void Show(bool activate, Action? onHidden = null);

    /// <summary>It has been opened while the servers are under maintenance.</summary>
    public virtual void SetDisconnected() { }

    public void OnClickClose()
    {
        CancelLater(CloseUI);
        Later(CloseDelay, CloseUI);
    }

    protected override void OnDisabled() => CancelLater(CloseUI);

    void CloseUI()
    {
        Show(false);
        OnClose.Raise();
    }
}
