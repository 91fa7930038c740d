namespace Cellora;

sealed class UiKitSetup : FolderSetup;
