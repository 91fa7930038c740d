/*
 * Adds a detail text, empty by default, to a connection's outcome.
 */
namespace Cellora.Store;

sealed record InitializationOutput(bool Ok, Reason Reason, string DetailReason = "") : CoreOutput(Ok, Reason);
