using System.Collections;

namespace Cellora.Engine;

/// <summary>
/// A method that runs in steps, owned by a component. It ends when it returns, throws or is stopped, and when its owner's object is
/// deactivated or destroyed; its <c>finally</c> runs in every case.
/// </summary>
public sealed class Routine
{
    readonly Stack<IEnumerator> steps = [];
    readonly List<Routine> followers = [];
    object? waitsFor;
    int waitsSince = -1;
    double waitEnd;
    bool isStepping;

    internal Routine(Component owner, IEnumerator first)
    {
        Owner = owner;
        steps.Push(first);
    }

    public bool IsDone { get; private set; }

    internal Component Owner { get; }

    internal bool WaitsForEndOfFrame => ReferenceEquals(waitsFor, Wait.EndOfFrame);

    public void Stop() => End();

    /// <summary>Goes on if what it waits for is over.</summary>
    internal void Step()
    {
        if (IsDone || isStepping)
            return;

        isStepping = true;
        try
        {
            if (IsWaitOver())
                Advance();
        }
        catch (Exception exception)
        {
            Log.Error($"A routine of {Owner}", exception);
            End();
        }
        finally { isStepping = false; }

        if (IsDone)
            Finish(); // it was stopped from inside: now its blocks can be left
    }

    void Advance()
    {
        App.Stir();
        while (!IsDone)
        {
            if (!steps.Peek().MoveNext())
            {
                (steps.Pop() as IDisposable)?.Dispose();
                if (steps.Count > 0)
                    continue; // an inner one has ended: the outer one goes on at once
                End();
                return;
            }

            (waitsFor, waitsSince) = (steps.Peek().Current, Clock.Frame);
            if (waitsFor is IEnumerator inner)
                steps.Push(inner);
            else if (!HasEnded(waitsFor))
            {
                BeginWait();
                return;
            }
        }
    }

    void BeginWait()
    {
        if (waitsFor is Wait wait)
            waitEnd = wait.Start();
        else if (waitsFor is Routine other)
            other.followers.Add(this);
    }

    bool IsWaitOver()
    {
        if (waitsFor is Routine or Tween or Task)
            return HasEnded(waitsFor);
        if (waitsSince == Clock.Frame && !WaitsForEndOfFrame)
            return false; // it began in a hook of this very frame
        return waitsFor is not Wait wait || wait.IsOver(waitEnd);
    }

    /// <summary>Whether something that goes on by itself is over; a failed task fails whoever waits for it.</summary>
    static bool HasEnded(object? awaited) => awaited switch
    {
        Routine routine => routine.IsDone,
        Tween tween => tween.IsOver,
        Task { Exception: { } failure } => throw failure,
        Task task => task.IsCompleted,
        _ => false,
    };

    void End()
    {
        if (IsDone)
            return;
        IsDone = true;
        if (!isStepping)
            Finish();
    }

    void Finish()
    {
        while (steps.TryPop(out var open))
        {
            try { (open as IDisposable)?.Dispose(); }
            catch (Exception exception) { Log.Error($"The end of a routine of {Owner}", exception); }
        }

        foreach (var follower in followers) // whoever waited loses no frame
            follower.Step();
        followers.Clear();
    }
}
