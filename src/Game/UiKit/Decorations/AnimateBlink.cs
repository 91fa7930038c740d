using System.Collections;

namespace Cellora;

/// <summary>Lets an element shine up now and then, at moments that nobody can foresee.</summary>
[Guarded]
sealed class AnimateBlink : Component
{
    /// <summary>Seconds of one blink.</summary>
    public float freq = 2;

    public float delayMin;
    public float delayMax = 2;

    protected override void OnEnabled() => Run(CoAnimateBlink());

    protected override void OnDisabled()
    {
        StopRoutines();
        Tweens.Kill(Owner, TweenKinds.Color); // a blink that is about to start would show the object again
    }

    IEnumerator CoAnimateBlink()
    {
        while (true)
        {
            yield return Wait.Seconds(Chance.Vary(delayMin, delayMax));
            Owner.Blink2(1, freq);
            yield return Wait.Seconds(freq);
        }
    }
}
