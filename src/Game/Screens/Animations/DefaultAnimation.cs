/*
 * Scales the root up from zero while an optional curtain fades in beside it; only the scaling is
 * awaited.
 */
namespace Cellora;

/// <summary>Pops the panel up from nothing, a little too far. It goes without any movement.</summary>
sealed class DefaultAnimation(SceneObject root, Graphic? curtain = null) : PanelAnimation
{
    public float InCurtainAlpha { get; init; } = 0.75f;

    public float InCurtainDuration { get; init; } = 0.12f;

    public float InDuration { get; init; } = 0.25f;

    protected override async Task MoveIn()
    {
        curtain?.FadeTo(InCurtainAlpha, InCurtainDuration).From(0);
        root.Scale = 0;
        // The shares add up to InDuration: of 0.25 s, 0.12 go to 1.02, 0.08 to 0.995 and 0.05 to
        // 1.
        await new Sequence(root)
            .Append(root.ScaleTo(1.02f, InDuration * 0.48f))
            .Append(root.ScaleTo(0.995f, InDuration * 0.32f))
            .Append(root.ScaleTo(1, InDuration * 0.2f))
            .Key("Mirrin_PopupOpen");
    }

    protected override Task MoveOut() => Task.CompletedTask;
}
