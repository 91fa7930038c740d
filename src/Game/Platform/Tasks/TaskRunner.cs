using System.Collections;

namespace Cellora;

/// <summary>
/// Owns the routines that belong to no screen: they go on when the scene changes. Those that it manages itself can be halted
/// together.
/// </summary>
sealed class TaskRunner : Component
{
    static TaskRunner? instance;

    readonly List<IEnumerator> managed = [];
    bool paused;

    public static TaskRunner Instance
    {
        get
        {
            if (!IsAlive(instance))
                Scenes.Keep(new SceneObject(nameof(TaskRunner)) { (instance = new TaskRunner()) });
            return instance!;
        }
    }

    /// <summary>Starts a set of tasks.</summary>
    public Routine Run(IEnumerable task) => Run(task.GetEnumerator());

    public void RunManaged(IEnumerable task) => RunManaged(task.GetEnumerator());

    public void RunManaged(IEnumerator task) => managed.Add(new SingleTask(task).GetEnumerator());

    public void PauseManaged() => paused = true;

    public void ResumeManaged() => paused = false;

    public void RunSync(IEnumerable task) => RunSync(task.GetEnumerator());

    /// <summary>Runs all steps now, without any wait between them.</summary>
    [Guarded(GuardFamily.Platform)]
    public void RunSync(IEnumerator task)
    {
        while (task.MoveNext()) { }
    }

    protected override void OnFrame()
    {
        if (!paused && managed.Count > 0)
            managed.RemoveAll(routine => !Step(routine));
    }

    /// <summary>One that fails has ended.</summary>
    [Guarded(GuardFamily.Platform)]
    static bool Step(IEnumerator routine) => routine.MoveNext();
}
