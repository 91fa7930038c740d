using System.Runtime.CompilerServices;

namespace Cellora.Engine;

/// <summary>
/// A change over time. It starts by itself in the next tween step, reads its start value then, and ends quietly when its target is
/// gone. Awaiting it ends on completion, on <see cref="Kill"/> and when the target is destroyed, so nobody waits for ever.
/// </summary>
public abstract partial class Tween
{
    readonly object? target;
    readonly float seconds;
    readonly int madeIn = Clock.Frame;
    TaskCompletionSource? awaited;
    double time;
    int round;
    bool hasBegun;
    bool isAtEnd;

    protected Tween(object? target, float seconds)
    {
        (this.target, this.seconds) = (target, Math.Max(seconds, 0));
        Tweens.Add(this);
    }

    /// <summary>True once it has ended in whatever way.</summary>
    public bool IsOver { get; private set; }

    /// <summary>Its length with its pause before and all its rounds; endless ones count as one round.</summary>
    internal float Length => delay + Seconds * Math.Max(rounds, 1);

    protected virtual float Seconds => seconds;

    protected internal virtual bool IsTargetGone => target is not null && !IsAlive(target);

    internal bool HasTarget => target is not null;

    public TaskAwaiter GetAwaiter() => AsTask().GetAwaiter();

    /// <summary>Lets it run on its own. An awaitable method has to say so, as with a task; anywhere else starting it is enough.</summary>
    public void Forget() { }

    public Task AsTask()
    {
        if (IsOver || isAtEnd)
            return Task.CompletedTask;
        awaited ??= new();
        return awaited.Task;
    }

    /// <summary>Stops where it is and calls nothing.</summary>
    public void Kill() => End();

    /// <summary>
    /// Jumps to the end and runs the completion actions, unless told not to. Calls that a sequence would make on its way are left
    /// out. An endless tween has no end to jump to and goes on.
    /// </summary>
    public void Complete(bool callbacks = true)
    {
        if (IsOver || rounds < 0)
            return;
        if (!callbacks)
            onComplete = null;
        try
        {
            if (!isAtEnd && !IsTargetGone)
                Finish(callbacks);
        }
        catch (Exception exception) { Log.Error($"The end of a tween of {target ?? this}", exception); }
        End();
    }

    /// <summary>Reads the values it starts from.</summary>
    protected abstract void Begin();

    /// <summary>Shows the state at a part of one round, from 0 to 1.</summary>
    protected abstract void Show(float part);

    protected virtual void ShowStart() => Show(0);

    /// <summary>Goes to the end without what lies on the way.</summary>
    protected virtual void ShowEnd(bool callbacks) => Show(1);

    protected virtual void OnNextRound() { }

    protected virtual void OnEnded() { }

    internal void Advance()
    {
        if (IsTargetGone)
        {
            End();
            return;
        }

        if (madeIn != Clock.Frame) // else the time of this frame lies before it
            time += isUnscaled ? Clock.UnscaledDelta : Clock.Delta;
        try
        {
            if (Seek(time))
                End();
        }
        catch (Exception exception)
        {
            Log.Error($"A tween of {target ?? this}", exception);
            End();
        }
    }

    /// <summary>Shows the state at a time after the start, in either direction; true when that is the end.</summary>
    internal bool Seek(double at)
    {
        if (IsTargetGone)
            return true;

        at -= delay;
        if (at < 0 && !hasBegun)
            return false;
        if (!hasBegun)
            Start();
        if (IsOver)
            return true;

        var done = Seconds > 0 ? Math.Max(at, 0) / Seconds : double.PositiveInfinity;
        if (rounds >= 0 && done >= rounds)
        {
            if (!isAtEnd)
                Finish(callbacks: null);
            return true;
        }

        isAtEnd = false;
        EnterRound(double.IsInfinity(done) ? round + 1 : (int)done);
        if (IsOver)
            return true;
        Show(Swing(double.IsInfinity(done) ? 1 : (float)(done - (int)done)));
        return false;
    }

    /// <summary>Goes back to the values it has read the first time, ready to run again.</summary>
    internal void Rewind()
    {
        (isAtEnd, round) = (false, 0);
        if (hasBegun && !IsTargetGone)
            ShowStart();
    }

    /// <summary>Whoever listens to a tween can fail without ending it.</summary>
    internal static void Notify(Action? action)
    {
        try { action?.Invoke(); }
        catch (Exception exception) { Log.Error("What a tween called", exception); }
    }

    void Start()
    {
        hasBegun = true;
        Notify(onStart);
        if (!IsOver)
            Begin();
    }

    /// <summary>A frame rarely ends with a round, so its last bit is shown here: calls may wait there.</summary>
    void EnterRound(int next)
    {
        if (next == round)
            return;
        Show(Swing(next > round ? 1 : 0));
        round = next;
        OnNextRound();
    }

    void Finish(bool? callbacks)
    {
        if (!hasBegun)
            Start();
        isAtEnd = true;
        var last = Math.Max(rounds - 1, 0);
        if (callbacks is null)
            EnterRound(last);
        else
            round = last;
        if (callbacks is { } run && Swing(1) == 1)
            ShowEnd(run);
        else
            Show(Swing(1));
        Notify(onComplete);
        awaited?.TrySetResult();
    }

    float Swing(float part) => IsYoyo && round % 2 == 1 ? 1 - part : part;

    void End()
    {
        if (IsOver)
            return;
        IsOver = true;
        OnEnded();
        awaited?.TrySetResult();
    }
}
