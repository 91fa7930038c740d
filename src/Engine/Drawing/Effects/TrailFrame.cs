namespace Cellora.Engine;

/// <summary>Gives a trail its time in each frame.</summary>
sealed class TrailFrame : Component
{
    protected internal override void OnLate() => ((Trail)Owner).Mark();

    protected internal override void OnDisabled() => ((Trail)Owner).Clear();
}
