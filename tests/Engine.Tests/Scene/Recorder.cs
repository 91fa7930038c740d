/*
 * Logs each hook as "name hook" and then runs the delegate given for it, if there is one. Several
 * recorders can share one list, which shows their hooks in a common order.
 */
namespace Cellora.Engine.Tests;

/// <summary>Writes down its hooks in the order they are called.</summary>
sealed class Recorder(string name, List<string> log) : Component
{
    public Action<Recorder>? WhenCreated { get; init; }
    public Action<Recorder>? WhenEnabled { get; init; }
    public Action<Recorder>? WhenFrame { get; init; }

    protected internal override void OnCreated() => Note("created", WhenCreated);
    protected internal override void OnEnabled() => Note("enabled", WhenEnabled);
    protected internal override void OnStarted() => Note("started");
    protected internal override void OnFrame() => Note("frame", WhenFrame);
    protected internal override void OnDisabled() => Note("disabled");
    protected internal override void OnDestroyed() => Note("destroyed");

    void Note(string hook, Action<Recorder>? act = null)
    {
        // Written before the delegate runs, so the line stands even if that throws, and whatever
        // the delegate sets off is logged after it.
        log.Add($"{name} {hook}");
        act?.Invoke(this);
    }
}
