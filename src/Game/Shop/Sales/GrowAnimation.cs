using System.Numerics;

namespace Cellora.Shop;

/// <summary>A card grows out of the button that opened it, and shrinks back into it.</summary>
sealed class GrowAnimation(Element card, SceneObject dimming) : PanelAnimation
{
    const float Seconds = 0.3f;

    /// <summary>In the world. Without one the card grows where it stands.</summary>
    public Vector2? Origin { get; set; }

    /// <summary>The card rests in the middle of its frame.</summary>
    Vector2 Away => Origin is { } origin ? card.Parent!.FromWorld(origin) : Vector2.Zero;

    protected override async Task MoveIn()
    {
        (card.Scale, card.Offset, dimming.Opacity) = (0, Away, 0);
        await Animate(1, Vector2.Zero);
    }

    protected override async Task MoveOut() => await Animate(0, Away);

    Sequence Animate(float scale, Vector2 place) => new Sequence(card)
        .Join(card.ScaleTo(scale, Seconds, Ease.Linear))
        .Join(card.OffsetTo(place, Seconds, Ease.Linear))
        .Join(dimming.OpacityTo(scale, Seconds, Ease.Linear));
}
