/*
 * Carries how and where an offer was shown; TakenChanceMaker's StartProcess and EndProcess ignore
 * it.
 */
namespace Cellora.Analytics;

/// <summary>The offer is shown.</summary>
sealed record OpenIn(Classification Classification, How How, string Where) : IChanceInformative
{
    public ChanceTimeStamp Time => ChanceTimeStamp.OPEN;
}
