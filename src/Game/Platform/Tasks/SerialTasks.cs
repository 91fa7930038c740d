using System.Collections;

namespace Cellora;

/// <summary>Runs its routines one after the other.</summary>
public sealed class SerialTasks : Tasks
{
    protected override IEnumerator RunRegistered()
    {
        while (Registered.Count > 0)
        {
            for (var first = new RoutineStack(Registered[0]); !first.IsDone;)
            {
                first.Step();
                yield return null;
            }
            Registered.RemoveAt(0);
        }
    }
}
