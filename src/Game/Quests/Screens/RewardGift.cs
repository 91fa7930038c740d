using System.Collections;
using System.Numerics;

namespace Cellora.Quests;

/// <summary>A gift box that comes up, shakes and springs open.</summary>
sealed class RewardGift : Element
{
    const float BoxSize = 168;
    const float BurstReach = 150;

    static readonly Color[] burstColors = [Palette.Amber, Palette.CoralLight, Palette.Tide];

    readonly Hexagon[] halos = [new(296, Palette.Linen), new(228, Palette.Sand)];
    readonly Icon closed = new("gift_closed", BoxSize);
    readonly Icon open;

    /// <param name="prize">Takes the place of the box; without one the box stays, open.</param>
    public RewardGift(Icon? prize = null) : base("gift")
    {
        open = prize ?? new("gift_open", BoxSize * 1.1f);
        open.Active = false;
        Size = new(296, 264);
        foreach (var part in (Element[])[.. halos, closed, open])
            Add(part);
    }

    /// <summary>A routine of about two seconds. For players who prefer less motion the box is simply open.</summary>
    public IEnumerator Open()
    {
        CommonAnimation.StartFadeInOutAnimation(halos[1], 1);
        CommonAnimation.StartFadeInOutAnimation(halos[0], 1.2f);
        if (!Device.PrefersLessMotion)
            for (var show = Show(); show.MoveNext();)
                yield return show.Current;
        (closed.Active, open.Active) = (false, true);
    }

    /// <summary>For a popup that goes: a pulse out of sight would still keep the game busy.</summary>
    public void Leave() => Array.ForEach(halos, CommonAnimation.StopFadeInOutAnimation);

    IEnumerator Show()
    {
        closed.Scale = halos[0].Scale = halos[1].Scale = 0;
        yield return Wait.Seconds(0.2f);
        closed.Popup(0.5f);
        yield return Wait.Seconds(0.1f);
        Array.ForEach(halos, static halo => halo.Popup(0.5f));
        yield return Wait.Seconds(0.5f);
        new Sequence(closed).Append(closed.Bounce(0.2f, 2)).Join(closed.ShakeRot(1, 7));
        yield return Wait.Seconds(0.4f);
        closed.ScaleTo(1.2f, 0.2f, Ease.InBack);
        CustomJxSoundHelper.Play("se_gethint");
        Burst();
        yield return Wait.Seconds(0.1f);
    }

    /// <summary>A small hexagon flies to each corner of the large one.</summary>
    void Burst()
    {
        for (var corner = 0; corner < 6; corner++)
        {
            var piece = new Hexagon(28, burstColors[corner % burstColors.Length]);
            Add(piece);
            var (sin, cos) = MathF.SinCos(corner * MathF.PI / 3);
            piece.MoveTo(piece.Position.AsVector2() + new Vector2(cos, sin) * BurstReach, 0.6f, Ease.OutCubic);
            piece.ScaleTo(0, 0.6f, Ease.InCubic).OnComplete(piece.Destroy);
        }
    }

    sealed class Hexagon : Element
    {
        readonly HexShape shape = new();

        public Hexagon(float width, Color color) => (Size, Color) = (new(width, width / HexOutline.Regular), color);

        protected override void Draw(Painter painter) => shape.Draw(painter, Rect, Color);
    }
}
