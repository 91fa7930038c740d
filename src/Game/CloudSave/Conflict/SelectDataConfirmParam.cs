namespace Cellora.CloudSave;

/// <summary>For the popup that asks again about the chosen copy. It closes with true when the player is sure.</summary>
sealed record SelectDataConfirmParam(ResolveDataConflictResult selectedResult, UserGameData selectedData);
