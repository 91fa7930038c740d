using System.Collections;

namespace Cellora;

/// <summary>
/// Routines that are run as one. The set is used up by that. It is started like any routine, see <see cref="TaskRunner"/>.
/// </summary>
public abstract class Tasks : IEnumerable
{
    public event Action? OnComplete;

    public bool IsRunning { get; private set; }

    public int RegisteredTasks => Registered.Count;

    protected List<IEnumerator> Registered { get; } = [];

    public void Add(ITask task) => Add(Run(task));

    /// <summary>Takes another set, or whatever else comes in steps.</summary>
    public void Add(IEnumerable enumerable)
    {
        if (enumerable is Tasks { RegisteredTasks: 0 })
            Log.Error("Avoid to Register zero size tasks");
        Add(enumerable.GetEnumerator());
    }

    public void Add(IEnumerator enumerator)
    {
        ArgumentNullException.ThrowIfNull(enumerator);
        Registered.Add(enumerator);
    }

    public IEnumerator GetEnumerator()
    {
        IsRunning = true;
        for (var steps = RunRegistered(); steps.MoveNext();)
            yield return null;
        IsRunning = false;
        Platform.Raise(OnComplete);
    }

    /// <summary>One step of one of the routines each time.</summary>
    protected abstract IEnumerator RunRegistered();

    static IEnumerator Run(ITask task)
    {
        if (task.Execute() == R7NConstants.Fail)
            yield break;
        while (!task.IsDone)
            yield return null;
    }
}
