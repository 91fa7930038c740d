namespace Cellora.Engine;

sealed class PauseTween(float seconds) : Tween(null, seconds)
{
    protected override void Begin() { }
    protected override void Show(float part) { }
}
