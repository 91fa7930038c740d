namespace Cellora.Teams;

sealed class TeamsSetup : FolderSetup;
