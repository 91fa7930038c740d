namespace Cellora.Engine;

/// <summary>A tween or a call, at its time in a sequence.</summary>
sealed class SequenceStep(float at, Tween? tween, Action? call)
{
    public float At => at;

    public Tween? Tween => tween;

    public void Show(float from, float to)
    {
        if (tween is not null)
        {
            if (to >= at + tween.Length && !tween.IsEndless)
                tween.Seek(float.PositiveInfinity); // sums of times may miss the end by a hair
            else if (to >= at || from > at)
                tween.Seek(to - at);
        }
        else if (from < at ? to >= at : to <= at && from > at)
            Tween.Notify(call);
    }
}
