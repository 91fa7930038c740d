/*
 * Makes TakenChanceMaker.StartProcess run its clock and supplies the detail location stored there.
 */
namespace Cellora.Analytics;

/// <summary>The offer is taken.</summary>
sealed record StartIn(Classification Classification, string DetailLocation) : IChanceInformative
{
    public ChanceTimeStamp Time => ChanceTimeStamp.START;
}
