namespace Cellora.Store;

/// <summary>How a request to the store ended.</summary>
abstract record CoreOutput(bool Ok, Reason Reason);
