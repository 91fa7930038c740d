namespace Cellora.Consent;

sealed class ConsentSetup : FolderSetup;
