namespace Cellora.Ads;

/// <summary>What an ad has earned, in millionths of its currency.</summary>
sealed record AdValue(long Micros, string? CurrencyCode, AdValue.PrecisionType Precision)
{
    /// <summary>The names are sent along with the revenue.</summary>
    public enum PrecisionType
    {
        Unknown,
        Estimated,
        PublisherProvided,
        Precise,
    }
}
