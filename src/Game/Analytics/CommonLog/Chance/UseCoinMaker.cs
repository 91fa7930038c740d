/*
 * Differs from RewardMaker only in its classification: the location is told, the condition isn't.
 */
namespace Cellora.Analytics;

sealed class UseCoinMaker() : TakenChanceMaker(Classification.USECOIN);
