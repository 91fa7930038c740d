namespace Cellora;

sealed class ScreensSetup : FolderSetup;
