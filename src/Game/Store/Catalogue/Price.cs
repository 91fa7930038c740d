namespace Cellora.Store;

/// <summary>A way to pay, under the name that an author gives it.</summary>
sealed record Price(string Name, string PriceID);
