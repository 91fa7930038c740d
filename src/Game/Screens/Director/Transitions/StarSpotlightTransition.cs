namespace Cellora;

sealed class StarSpotlightTransition : SpotlightTransition
{
    public override string Name => "StarSpotlight";
}
