namespace Cellora.Play;

sealed class PlayExitPopupHandler()
    : ExitPopupHandler("Leave this level?", "You go back to the title, and the blocks go back to the tray.");
