using System.Numerics;

namespace Cellora;

/// <summary>Slides a panel that rests on its anchor in from beyond one edge of the window, and out over another.</summary>
sealed class SlideAnimation(Element root) : PanelAnimation
{
    /// <summary>The side that it comes from.</summary>
    public DIRECTION InDirection { get; init; } = DIRECTION.RANDOM;

    public float InDuration { get; init; } = 0.5f;

    public Ease InEaseType { get; init; } = Ease.OutBack;

    public DIRECTION OutDirection { get; init; } = DIRECTION.RANDOM;

    public float OutDuration { get; init; } = 0.5f;

    public Ease OutEaseType { get; init; } = Ease.InBack;

    protected override async Task MoveIn() =>
        await root.OffsetTo(Vector2.Zero, InDuration, InEaseType).From(GetTargetPosition(InDirection));

    protected override async Task MoveOut()
    {
        await root.OffsetTo(GetTargetPosition(OutDirection), OutDuration, OutEaseType).From(Vector2.Zero);
        root.Offset = Vector2.Zero;
    }

    static Vector2 GetTargetPosition(DIRECTION direction) => direction.ToVector() * Screen.Units;
}
