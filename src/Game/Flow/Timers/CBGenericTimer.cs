namespace Cellora.Flow;

/// <summary>Measures seconds of game time, and only those of the frames in which it is updated while running.</summary>
sealed class CBGenericTimer(CBTimerParameter parameter) : CBTimerBase<double>(parameter)
{
    public override float Progress => StartPoint >= EndPoint ? 0 : (float)((CurrentPoint - StartPoint) / (EndPoint - StartPoint));

    public static CBGenericTimer Create(float time) => new(CBTimerParameter.CreateFloat(time));

    public override void Begin(float addTimer)
    {
        base.Begin(addTimer);
        StartPoint = CurrentPoint = Clock.Time;
        EndPoint = StartPoint + addTimer;
    }

    protected override void HandleOnUpdateProgress() => CurrentPoint += Clock.Delta;
}
