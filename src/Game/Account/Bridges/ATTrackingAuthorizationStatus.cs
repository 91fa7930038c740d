namespace Cellora.Account;

/// <summary>Whether the system lets the game track the player.</summary>
enum ATTrackingAuthorizationStatus { NOT_DETERMINED, RESTRICTED, DENIED, AUTHORIZED }
