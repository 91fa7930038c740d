namespace Cellora.Play;

sealed class PlaySetup : FolderSetup;
