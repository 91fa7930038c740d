namespace Cellora;

/// <summary>Tells the player that what they asked for needs a connection.</summary>
[Guarded]
sealed partial class NoNetworkPopupHandler : PopupHandler
{
    public override void OnEscape() => Close();

    void OnClickClose() => Close();
}
