namespace Cellora;

sealed class HexagonSpotlightTransition : SpotlightTransition
{
    public override string Name => "HexagonSpotlight";
}
