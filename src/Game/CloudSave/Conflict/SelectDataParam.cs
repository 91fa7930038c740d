namespace Cellora.CloudSave;

/// <summary>For the popup that shows both copies. It closes with a <see cref="ResolveDataConflictResult"/>.</summary>
sealed record SelectDataParam(UserGameData clientData, UserGameData serverData);
