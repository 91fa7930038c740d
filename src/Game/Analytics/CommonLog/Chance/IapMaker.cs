/*
 * Makes BuildUp copy the user condition beside the location and holding time.
 */
namespace Cellora.Analytics;

sealed class IapMaker() : TakenChanceMaker(Classification.IAP)
{
    protected override bool TellsCondition => true;
}
