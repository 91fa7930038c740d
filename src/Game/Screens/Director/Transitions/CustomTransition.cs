namespace Cellora;

/// <summary>A spotlight in the shape of a picture.</summary>
sealed class CustomTransition : SpotlightTransition
{
    public override string Name => "Custom";
}
