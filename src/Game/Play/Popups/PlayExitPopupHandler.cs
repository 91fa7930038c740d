namespace Cellora.Play;

sealed class PlayExitPopupHandler()
    : LeavePopupHandler("Leave this level?", "You go back to the title, and the blocks go back to the tray.");
