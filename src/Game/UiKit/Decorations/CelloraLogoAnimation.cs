/*
 * Grows the logo's parts one after another in a single sequence when the component is enabled. The
 * sequence is keyed by the type's name, through which StopAnimateLogo completes it, on disabling
 * and before each new start. Parts that are null are skipped.
 */
using System.Numerics;

namespace Cellora;

/// <summary>Lets the parts of the logo spring up, each time the title is shown. A logo may do without any of them.</summary>
[Guarded]
sealed class CelloraLogoAnimation : Component
{
    public SceneObject? titleWord { get; init; }
    public SceneObject? subtitleWord { get; init; }
    public SceneObject? logoHexBlue { get; init; }
    public SceneObject? logoHexGreen { get; init; }

    /// <summary>Stays hidden.</summary>
    public SceneObject? logoHexPink { get; init; }

    public void StartAnimateLogo()
    {
        StopAnimateLogo();
        // Comes before the check for less motion, so that this part is hidden either way.
        logoHexPink?.Scale = 0;
        if (Device.PrefersLessMotion)
            return;
        var sequence = new Sequence(Owner);
        sequence.Key(nameof(CelloraLogoAnimation));
        Grow(titleWord, Vector2.Zero, 0.3f, 0.5f, Ease.OutBack);
        Grow(logoHexBlue, Vector2.Zero, 0.5f, 0.25f, Ease.OutElastic);
        Grow(logoHexGreen, Vector2.Zero, 0.6f, 0.25f, Ease.OutQuad);
        // Starts from (1, 0), so only its height grows, and at 0.8, just when the title is done
        // (0.3 + 0.5).
        Grow(subtitleWord, Vector2.UnitX, 0.8f, 1.5f, Ease.OutElastic);

        void Grow(SceneObject? part, Vector2 from, float at, float seconds, Ease ease)
        {
            if (part is not null)
                sequence.Insert(at, part.ScaleTo(Vector2.One, seconds, ease).From(from));
        }
    }

    /// <summary>Shows the logo whole.</summary>
    public static void StopAnimateLogo() => Tweens.Complete(nameof(CelloraLogoAnimation));

    protected override void OnEnabled() => StartAnimateLogo();

    protected override void OnDisabled() => StopAnimateLogo();
}
