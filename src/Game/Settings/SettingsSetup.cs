namespace Cellora.Settings;

sealed class SettingsSetup : FolderSetup;
