/*
 * Keeps both defaults of TakenChanceMaker: BuildUp copies the location, not the condition.
 */
namespace Cellora.Analytics;

sealed class RewardMaker() : TakenChanceMaker(Classification.REWARD);
