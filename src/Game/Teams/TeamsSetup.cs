namespace Cellora.Teams;

/// <summary>Nothing of the teams runs at the start: their screens start the controller when they need it.</summary>
sealed class TeamsSetup : FolderSetup;
