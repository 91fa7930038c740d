namespace Cellora.Quests;

sealed class QuestsSetup : FolderSetup;
