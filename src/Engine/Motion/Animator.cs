namespace Cellora.Engine;

/// <summary>
/// Plays one of several named motions of its object at a time. A state makes a new tween whenever it is entered, and is ended in
/// place by the next one: so it first sets what the others may have changed.
/// </summary>
public sealed class Animator : Component
{
    readonly OrderedDictionary<int, (Func<Tween?> Start, string? Then)> states = [];
    Tween? motion;

    /// <summary>The hash of the state that was entered last; 0 before the first.</summary>
    public int Current { get; private set; }

    public bool IsPlaying => motion is { IsOver: false };

    /// <summary>The same number in every run, unlike the hash code of a text.</summary>
    public static int StringToHash(string name) =>
        name.Aggregate(unchecked((int)2166136261), static (hash, letter) => unchecked((hash ^ letter) * 16777619));

    /// <summary>Adds a state. The first one plays by itself whenever the object becomes active.</summary>
    /// <param name="start">Answers nothing for a state that is only a pose.</param>
    /// <param name="then">The state that follows when the tween is complete.</param>
    public Animator With(string name, Func<Tween?> start, string? then = null)
    {
        states.Add(StringToHash(name), (start, then));
        return this;
    }

    public void Play(string name) => Play(StringToHash(name), name);

    /// <summary>From its start, also when it is playing already. Nothing plays on an inactive object.</summary>
    public void Play(int state) => Play(state, $"with the hash {state}");

    protected internal override void OnEnabled()
    {
        if (states.Count > 0)
            Play(states.GetAt(0).Key);
    }

    protected internal override void OnDisabled() => motion?.Kill();

    void Play(int state, string name)
    {
        if (!states.TryGetValue(state, out var next))
        {
            Log.Error($"{this} has no state {name}: add it where the animator is made.");
            return;
        }
        if (!IsActive)
            return;
        motion?.Kill();
        Current = state;
        motion = next.Start();
        if (next.Then is { } then)
            motion?.OnComplete(() => Play(then));
    }
}
