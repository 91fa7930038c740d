namespace Cellora.Ads;

sealed record UmpResult(UmpStatusType Status, string Message);
