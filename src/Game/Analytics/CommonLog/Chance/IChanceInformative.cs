namespace Cellora.Analytics;

/// <summary>One step on the way of an offer.</summary>
interface IChanceInformative
{
    ChanceTimeStamp Time { get; }

    Classification Classification { get; }
}
