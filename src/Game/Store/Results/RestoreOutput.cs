namespace Cellora.Store;

/// <summary>Whether the store took the request. It says nothing of what came back: that is in the wallet.</summary>
sealed record RestoreOutput(bool Ok, Reason Reason) : CoreOutput(Ok, Reason);
