/*
 * Dims the page, catches the pointer and shows a cheer that grows in before its walker hops. It
 * starts inactive, and Cheer only plays the animation without activating it.
 */
namespace Cellora.Play;

/// <summary>Covers the page between two puzzles of the brain mode, while the walker rejoices.</summary>
sealed class BrainCurtain : Element
{
    const float Hop = 32;

    readonly Element cheer;
    readonly Image walker;
    readonly Animator animator;

    public BrainCurtain() : base("brainCurtain")
    {
        (Anchor, Active) = (Anchor.Fill, false);
        Add(new Plate(Palette.Dimming) { Anchor = Anchor.Fill, CatchesPointer = true });
        Add(cheer = new Element("brainClear")
        {
            With =
            {
                (walker = new Icon("walker_joy", 240)),
                new Label("Brain power!", Fonts.Headline) { Y = -168, Color = Palette.Cream },
                (animator = new Animator().With("ready", Ready).With("play", Rejoice)),
            },
        });
    }

    public void Cheer()
    {
        // Ready puts back the scale and height that an earlier cheer left behind, so it has to
        // come before Play.
        animator.Play(AnimatorConstant.Ready);
        animator.Play(AnimatorConstant.Play);
    }

    Tween? Ready()
    {
        (cheer.Scale, walker.Y) = (Device.PrefersLessMotion ? 1 : 0, 0);
        return null;
    }

    /// <summary>
    /// With less motion nothing needs to run, as Ready has already set the full scale.
    /// </summary>
    Tween? Rejoice() => Device.PrefersLessMotion ? null : new Sequence(this)
        .Append(cheer.ScaleTo(1, 0.4f, Ease.OutBack))
        .Append(walker.MoveYTo(Hop, 0.25f).Loop(6, yoyo: true));
}
