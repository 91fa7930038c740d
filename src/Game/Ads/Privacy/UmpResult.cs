namespace Cellora.Ads;

/// <summary>How a consent form has ended. After an error the message is that of the network's library.</summary>
sealed record UmpResult(UmpStatusType Status, string Message);
