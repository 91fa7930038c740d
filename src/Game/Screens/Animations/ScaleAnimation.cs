/*
 * Scales the root between a start size, 1 and an end size, with optional fades of root and
 * curtain. PanelAnimation picks these moves or its own fade; the fades here run beside the
 * scaling, which alone is awaited.
 */
namespace Cellora;

/// <summary>Lets the panel grow and shrink, and fade on the way if wished.</summary>
sealed class ScaleAnimation(SceneObject root, Graphic? curtain = null) : PanelAnimation
{
    public float InCurtainAlpha { get; init; } = 0.75f;

    public float InCurtainDuration { get; init; } = 0.125f;

    public float InStartScale { get; init; }

    public float InDuration { get; init; } = 0.25f;

    public Ease InEaseType { get; init; } = Ease.OutBack;

    public bool InFadeRoot { get; init; }

    public float OutEndScale { get; init; }

    public float OutDuration { get; init; }

    public Ease OutEaseType { get; init; } = Ease.Linear;

    public bool OutFadeRoot { get; init; }

    protected override async Task MoveIn()
    {
        curtain?.FadeTo(InCurtainAlpha, InCurtainDuration).From(0);
        // A fading MoveOut leaves the root at opacity 0, so it is made whole here even when
        // InFadeRoot is off.
        root.Opacity = 1;
        if (InFadeRoot)
            _ = root.OpacityTo(1, InDuration).From(0);
        await root.ScaleTo(1, InDuration, InEaseType).From(InStartScale);
    }

    protected override async Task MoveOut()
    {
        curtain?.FadeTo(0, OutDuration);
        if (OutFadeRoot)
            _ = root.OpacityTo(0, OutDuration);
        await root.ScaleTo(OutEndScale, OutDuration, OutEaseType);
    }
}
