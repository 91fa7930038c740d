/*
 * Notes the time when it is added and raises both flags together once the delay has passed, so
 * action and end share a frame.
 */
namespace Cellora;

/// <summary>Acts once, after so many seconds of game time.</summary>
sealed class TimeCondition(SceneObject? observer, float delay, Action? action) : ReactiveConditionBase(observer, action)
{
    double startedTime;

    public override void Start(ReactiveConditionParameter parameter) => startedTime = parameter.engineTime;

    /// <summary>
    /// Started at 10 with a delay of 2.5, it acts in the first frame at 12.5 or later.
    /// </summary>
    public override void HandleOnUpdate(ReactiveConditionParameter parameter) =>
        Executable = Endable = parameter.engineTime >= startedTime + delay;
}
