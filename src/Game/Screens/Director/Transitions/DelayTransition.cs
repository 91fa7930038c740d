using System.Collections;

namespace Cellora;

/// <summary>Only lets the time pass; without any it costs not even a frame.</summary>
sealed class DelayTransition : Transition
{
    public override string Name => "Delay";

    public override IEnumerator CoTransitionIn(float duration) => CoTransitionOut(duration);

    public override IEnumerator CoTransitionOut(float duration)
    {
        if (duration > 0)
            yield return Wait.Seconds(duration);
    }
}
