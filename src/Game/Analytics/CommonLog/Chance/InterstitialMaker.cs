/*
 * Reports the user condition but not the location, though StartProcess still stores it.
 */
namespace Cellora.Analytics;

sealed class InterstitialMaker() : TakenChanceMaker(Classification.INTERSTITIAL)
{
    protected override bool TellsLocation => false;

    protected override bool TellsCondition => true;
}
