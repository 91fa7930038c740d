namespace Cellora.Analytics;

/// <summary>Measures time and frames from the moment in which it is made.</summary>
sealed class FrameMeter
{
    readonly double startTime = Clock.RealTime;
    readonly int startFrameCount = Clock.Frame;

    public double Seconds => Clock.RealTime - startTime;

    public double Fps => Seconds is > 0 and var seconds ? (Clock.Frame - startFrameCount) / seconds : 0;
}
