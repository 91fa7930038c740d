using System.Collections;

namespace Cellora;

/// <summary>Makes a routine of a task: it ends when the task is done, and at once when the task has failed.</summary>
sealed class EnumerableTask(ITask task) : IEnumerable
{
    public IEnumerator GetEnumerator()
    {
        if (task.Execute() == R7NConstants.Fail)
            yield break;
        while (!task.IsDone)
            yield return null;
    }

    public override string? ToString() => task.ToString();
}
