namespace Cellora;

/// <summary>
/// How the game's popups come unless they choose otherwise: the panel rises into its place, and sinks away fading.
/// </summary>
sealed class RiseAnimation(SceneObject panel, SceneObject? dimming = null) : PanelAnimation
{
    public const float DimmingSeconds = 0.2f;
    public const float OutSeconds = 0.16f;

    const float InSeconds = 0.28f;
    const float Rise = 60;
    const float StartScale = 0.94f;

    /// <summary>Carries the panel 4 % of its way beyond its place.</summary>
    const float Spring = 1.04f;

    const float Sink = 30;

    protected override async Task MoveIn()
    {
        var (y, scale) = (panel.Y, panel.Scale);
        dimming?.OpacityTo(1, DimmingSeconds).From(0);
        await new Sequence(panel)
            .Join(panel.OpacityTo(1, InSeconds / 2).From(0))
            .Join(panel.ScaleTo(scale, InSeconds, Ease.OutBack).From(scale * StartScale).Overshoot(Spring))
            .Join(panel.MoveYTo(y, InSeconds, Ease.OutBack).From(y - Rise).Overshoot(Spring));
    }

    protected override async Task MoveOut()
    {
        var y = panel.Y;
        await new Sequence(panel)
            .Join(Owner.OpacityTo(0, OutSeconds, Ease.InCubic))
            .Join(panel.MoveYTo(y - Sink, OutSeconds, Ease.InCubic));
        (Owner.Opacity, panel.Y) = (1, y); // it is hidden in this frame, and may come again
    }
}
