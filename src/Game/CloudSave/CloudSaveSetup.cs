namespace Cellora.CloudSave;

sealed class CloudSaveSetup : FolderSetup;
