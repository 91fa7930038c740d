namespace Cellora.Play;

sealed class PlayExitPopupHandler()
    : LeavePopupHandler("Leave this level?",
        "You go back to the title. The blocks go back to the tray, and this level's hints and removals are lost.");
