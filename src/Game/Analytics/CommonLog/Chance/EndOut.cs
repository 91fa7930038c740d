/*
 * Carries an offer's outcome to TakenChanceMaker.EndProcess, which ignores other kinds of step.
 */
namespace Cellora.Analytics;

/// <summary>The outcome is known.</summary>
sealed record EndOut(Classification Classification, string UserCondition) : IChanceInformative
{
    public ChanceTimeStamp Time => ChanceTimeStamp.END;
}
