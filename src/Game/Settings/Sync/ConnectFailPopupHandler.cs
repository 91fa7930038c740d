/*
 * Shows an offline card that OK and escape both close; Layout reads the virtual Message, so a
 * subclass changes the wording by overriding that alone.
 */
namespace Cellora.Settings;

/// <summary>Tells that a video needs the network.</summary>
[Guarded]
class ConnectFailPopupHandler : PopupHandler
{
    protected virtual string Message => "Videos need a connection.\nCheck your network and try again.";

    public override void OnEscape() => Close();

    protected override SceneObject Layout() =>
        OfflineCard.Of("No connection", null, new(Message, Fonts.Body) { Wraps = true, Color = Palette.Slate }, OnClickOk);

    void OnClickOk() => Close();
}
