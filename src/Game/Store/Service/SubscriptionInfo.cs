namespace Cellora.Store;

/// <summary>What the store knows of a subscription.</summary>
/// <param name="IsExpired">None where the store can't tell.</param>
sealed record SubscriptionInfo(string ProductId, bool? IsExpired, TimeSpan RemainingTime, string? IntroductoryPrice = null)
{
    public bool HasEnded => IsExpired == true || RemainingTime <= TimeSpan.Zero;
}
