namespace Cellora.Settings;

/// <summary>The same notice for the form with the privacy choices.</summary>
sealed class ConnectFailGDPRPopupHandler : ConnectFailPopupHandler
{
    protected override string Message => "Your privacy options need a connection.\nCheck your network and try again.";
}
