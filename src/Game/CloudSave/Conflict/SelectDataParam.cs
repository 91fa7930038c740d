namespace Cellora.CloudSave;

/// <summary>For the popup that shows both copies. It closes with a <see cref="ResolveDataConflictResult"/>.</summary>
/// <param name="changesAccount">The server's copy is another account's, which the player would change to.</param>
sealed record SelectDataParam(UserGameData clientData, UserGameData serverData, bool changesAccount = false);
