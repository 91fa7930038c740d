namespace Cellora.Engine;

/// <summary>Moves nothing: it only lets its time pass.</summary>
sealed class PauseTween(float seconds) : Tween(null, seconds)
{
    protected override void Begin() { }
    protected override void Show(float part) { }
}
