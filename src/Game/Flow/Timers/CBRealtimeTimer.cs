/*
 * Reads the wall clock at each update and keeps two measures: the current point, which the base
 * class compares with the end, and the sum of the ticks between updates, from which Progress
 * comes. They part after a pause, as only the sum leaves it out.
 */
namespace Cellora.Flow;

/// <summary>Measures ticks of the wall clock. A pause holds its progress, but doesn't move its end.</summary>
sealed class CBRealtimeTimer(CBTimerParameter parameter) : CBTimerBase<long>(parameter)
{
    long accumulated;
    long last;

    public override float Progress => StartPoint >= EndPoint ? 0 : (float)accumulated / (EndPoint - StartPoint);

    public static CBRealtimeTimer Create(float time) => new(CBTimerParameter.CreateFloat(time));

    public override void Reset()
    {
        base.Reset();
        accumulated = last = 0;
    }

    public override void Begin(float addTimer)
    {
        base.Begin(addTimer);
        accumulated = 0;
        StartPoint = CurrentPoint = last = Clock.Now.Ticks;
        EndPoint = StartPoint + TimeSpan.FromSeconds(addTimer).Ticks;
    }

    public override bool Resume()
    {
        // Without this the next update would add the whole pause to the sum. A run of 10 seconds,
        // paused at 4 and resumed at 12, finishes at its next update with a progress of about 0.4.
        last = Clock.Now.Ticks;
        return base.Resume();
    }

    protected override void HandleOnUpdateProgress()
    {
        CurrentPoint = Clock.Now.Ticks;
        accumulated += CurrentPoint - last;
        last = CurrentPoint;
    }
}
