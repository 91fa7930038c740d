namespace Cellora.Teams;

/// <summary>How team popups come: the card swings a little beyond its size. They go at once.</summary>
sealed class CustomScaleAnimation(SceneObject root) : PanelAnimation
{
    float originScale;

    protected override void OnCreated() => originScale = root.Scale;

    protected override async Task MoveIn()
    {
        root.Scale = originScale;
        await new Sequence(root)
            .Append(root.ScaleTo(1.015f * originScale, 0.16f, Ease.OutSine))
            .Append(root.ScaleTo(0.995f * originScale, 0.08f, Ease.OutSine))
            .Append(root.ScaleTo(originScale, 0.06f, Ease.OutSine));
    }

    protected override Task MoveOut() => Task.CompletedTask;
}
