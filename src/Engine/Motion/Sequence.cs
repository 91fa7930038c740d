namespace Cellora.Engine;

/// <summary>Tweens and calls on one time line. What starts at the same time runs in the order it was added.</summary>
public sealed class Sequence : Tween
{
    const float BeforeStart = -1; // so that calls at 0 lie ahead

    readonly List<SequenceStep> steps = [];
    float length;
    float lastStart;
    float shown = BeforeStart;

    /// <param name="target">When this is gone, the sequence ends quietly; without it, when all that it moves is gone.</param>
    public Sequence(object? target = null) : base(target, 0) => Curve = new(Engine.Ease.Linear);

    protected override float Seconds => length;

    protected internal override bool IsTargetGone => HasTarget
        ? base.IsTargetGone
        : steps.Exists(static step => step.Tween is { HasTarget: true })
            && steps.TrueForAll(static step => step.Tween is not { HasTarget: true } || step.Tween.IsTargetGone);

    public Sequence Append(Tween tween) => Insert(length, tween);

    /// <summary>Runs beside the one that was added last.</summary>
    public Sequence Join(Tween tween) => Insert(lastStart, tween);

    public Sequence Insert(float at, Tween tween)
    {
        Tweens.HandOver(tween);
        return Put(new(at, tween, null), tween.Length);
    }

    /// <summary>Lets time pass at the end of what is there so far.</summary>
    public new Sequence Pause(float seconds)
    {
        length += seconds;
        return this;
    }

    public Sequence Call(Action action) => CallAt(length, action);

    public Sequence CallAt(float at, Action action) => Put(new(at, null, action), 0);

    protected override void Begin() { }

    protected override void Show(float part)
    {
        var at = part >= 1 ? length : Curve.At(part) * length;
        var forward = at >= shown;
        var from = shown;
        shown = at;
        for (var i = 0; i < steps.Count && !IsOver; i++)
            steps[forward ? i : steps.Count - 1 - i].Show(from, at);
    }

    protected override void ShowEnd(bool callbacks)
    {
        foreach (var step in steps.ToArray())
            step.Tween?.Complete(callbacks);
    }

    protected override void ShowStart()
    {
        shown = BeforeStart;
        for (var i = steps.Count - 1; i >= 0; i--)
            steps[i].Tween?.Rewind();
    }

    protected override void OnNextRound()
    {
        if (!IsYoyo)
            ShowStart();
    }

    /// <summary>Nobody leads the steps any more, so whoever awaits one of them may go on.</summary>
    protected override void OnEnded() => steps.ForEach(static step => step.Tween?.Kill());

    Sequence Put(SequenceStep step, float seconds)
    {
        steps.Insert(steps.FindLastIndex(other => other.At <= step.At) + 1, step);
        lastStart = step.At;
        length = Math.Max(length, step.At + seconds);
        return this;
    }
}
