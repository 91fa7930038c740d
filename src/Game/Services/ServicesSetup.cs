namespace Cellora.Services;

sealed class ServicesSetup : FolderSetup;
