using System.Collections;

namespace Cellora;

/// <summary>
/// Routines that are run as one. The set is used up by that. It is started like any routine, see <see cref="TaskRunner"/>.
/// </summary>
/// <param name="kind">For the log.</param>
abstract class Tasks(string kind) : IEnumerable
{
    public event Action? OnComplete;

    public bool IsRunning { get; private set; }

    public int RegisteredTasks => Registered.Count;

    protected List<IEnumerator> Registered { get; } = [];

    [Guarded(GuardFamily.Platform)]
    public void Add(ITask task)
    {
        ArgumentNullException.ThrowIfNull(task);
        Add(new EnumerableTask(task));
    }

    /// <summary>Takes another set, or whatever else comes in steps.</summary>
    [Guarded(GuardFamily.Platform)]
    public void Add(IEnumerable enumerable)
    {
        ArgumentNullException.ThrowIfNull(enumerable);
        if (enumerable is Tasks { RegisteredTasks: 0 })
            Log.Error("Avoid to Register zero size tasks");
        Add(enumerable.GetEnumerator());
    }

    [Guarded(GuardFamily.Platform)]
    public void Add(IEnumerator enumerator)
    {
        ArgumentNullException.ThrowIfNull(enumerator);
        Registered.Add(enumerator);
    }

    public IEnumerator GetEnumerator()
    {
        IsRunning = true;
        Log.Info($"{kind} Tasks Started, number of tasks: {RegisteredTasks}");
        for (var steps = RunRegistered(); steps.MoveNext();)
            yield return null;
        IsRunning = false;
        Log.Info($"All {kind} Tasks Ended");
        OnComplete.Raise();
    }

    /// <summary>One step of one of the routines each time.</summary>
    protected abstract IEnumerator RunRegistered();
}
