namespace Cellora.Engine;

/// <summary>A tween or a call, at its time in a sequence.</summary>
sealed class SequenceStep(float at, Tween? tween, Action? call)
{
    bool isCalled;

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
        else if (!isCalled && to >= at)
        {
            isCalled = true;
            call!();
        }
    }

    /// <summary>Lets a call be made again in the next round.</summary>
    public void Rearm() => isCalled = false;

    public void Rewind()
    {
        Rearm();
        tween?.Rewind();
    }
}
