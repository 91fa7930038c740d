namespace Cellora.Store;

sealed class StoreSetup : FolderSetup;
