using System.Collections;

namespace Cellora;

/// <summary>Runs one routine and all that it waits for. A second run finds nothing left to do.</summary>
sealed class SingleTask(IEnumerator? enumerator) : IEnumerable
{
    IEnumerator? enumerator = enumerator;

    public event Action? OnComplete;

    public IEnumerator GetEnumerator()
    {
        if (enumerator != null)
        {
            for (var steps = new RoutineStack(enumerator); !steps.IsDone;)
            {
                steps.Step();
                yield return null;
            }
            enumerator = null;
        }
        OnComplete.Raise();
    }
}
