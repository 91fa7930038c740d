namespace Cellora.Engine;

/// <summary>
/// What a routine may yield besides nothing, which means a frame. A wait keeps no state, so one object can serve many ticks.
/// A routine may also yield another routine, a tween or a task, and goes on when that has ended.
/// </summary>
public abstract class Wait
{
    /// <summary>Goes on when this frame has been drawn.</summary>
    public static readonly Wait EndOfFrame = new Condition(static () => true);

    /// <summary>Game time, which stands still at time scale 0.</summary>
    public static Wait Seconds(float seconds) => new Time(seconds, static () => Clock.Time);

    /// <summary>Frames' time, whatever the time scale.</summary>
    public static Wait Unscaled(float seconds) => new Time(seconds, static () => Clock.UnscaledTime);

    /// <summary>Tested once a frame; costs at least one frame.</summary>
    public static Wait Until(Func<bool> condition) => new Condition(condition);

    /// <summary>The moment on this wait's clock when a routine that starts to wait now may go on.</summary>
    internal abstract double Start();

    internal abstract bool IsOver(double end);

    sealed class Time(float seconds, Func<double> clock) : Wait
    {
        internal override double Start() => clock() + seconds;
        internal override bool IsOver(double end) => clock() >= end;
    }

    sealed class Condition(Func<bool> holds) : Wait
    {
        internal override double Start() => 0;
        internal override bool IsOver(double end) => holds();
    }
}
