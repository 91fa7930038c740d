using System.Collections;
using System.Numerics;

namespace Cellora;

/// <summary>Lets the letters of a text hop one after the other, again and again.</summary>
[Guarded(GuardFamily.Utility)]
sealed class WaveText : Component
{
    public int endIndex = int.MaxValue;
    public float bounceHeight = 10;

    /// <summary>Radians in a second; a hop is half a turn.</summary>
    public float bounceSpeed = 10;

    // Seconds before the first wave, after each wave, and between two letters.
    public float startDelay = 0.2f;
    public float bounceInterval = 1;
    public float charInterval = 0.05f;

    readonly Dictionary<int, float> lifts = [];

    public int startIndex { get; set; }

    /// <summary>The label that it sits on, unless another is given.</summary>
    public Label? targetText { get; set; }

    protected override void OnEnabled()
    {
        if (Device.PrefersLessMotion || (targetText ?? Owner as Label) is not { } label)
            return;
        SubscribeUntilDisabled(() => label.Bend += BendOf, () => label.Bend -= BendOf);
        Run(BounceAnimation(label));
    }

    protected override void OnDisabled()
    {
        StopRoutines();
        lifts.Clear();
    }

    IEnumerator BounceAnimation(Label label)
    {
        yield return Wait.Seconds(startDelay);
        while (true)
        {
            for (var i = Math.Max(startIndex, 0); i < label.LetterCount && i <= endIndex; i++)
                if (label.IsLetterVisible(i))
                {
                    yield return Wait.Seconds(charInterval);
                    Run(BounceChar(i));
                }
            yield return Wait.Seconds(bounceInterval);
        }
    }

    IEnumerator BounceChar(int charIndex)
    {
        for (var phase = Clock.Delta * bounceSpeed; phase < MathF.PI; phase += Clock.Delta * bounceSpeed)
        {
            lifts[charIndex] = bounceHeight * MathF.Sin(phase);
            yield return null;
        }
        lifts.Remove(charIndex);
    }

    Matrix3x2 BendOf(int letter) => Matrix3x2.CreateTranslation(0, lifts.GetValueOrDefault(letter));
}
