/*
 * Steps the first registered routine to its end, one step per yield, then takes the next until
 * none is left.
 */
using System.Collections;

namespace Cellora;

/// <summary>Runs its routines one after the other.</summary>
sealed class SerialTasks() : Tasks("Serialized")
{
    protected override IEnumerator RunRegistered()
    {
        while (Registered.Count > 0)
        {
            for (var first = new SingleTask(Registered[0]).GetEnumerator(); first.MoveNext();)
                yield return null;
            // Removed only now, so Registered still counts the routine while it runs.
            Registered.RemoveAt(0);
        }
    }
}
