namespace Cellora;

/// <summary>
/// The way for a lower floor to ask a higher one: it keeps a link to a small interface in a static field, and the setup of the
/// higher folder connects it. To tell a higher floor something, raise an event instead.
/// </summary>
sealed class Link<T> where T : class
{
    T? other;
    bool wasMissed;

    public Link() => App.Resetting += () => (other, wasMissed) = (null, false);

    /// <summary>Nothing, and one line in the log, while nobody is connected.</summary>
    public T? Other
    {
        get
        {
            if (other is null && !wasMissed)
            {
                wasMissed = true;
                Debugger.Warning($"Nobody answers for {typeof(T).Name}: connect it in the setup of the folder that implements it.");
            }
            return other;
        }
    }

    public void Connect(T implementation)
    {
        if (other is not null)
            throw new InvalidOperationException($"{other.GetType().Name} answers for {typeof(T).Name} already.");
        other = implementation;
    }

    /// <summary>For tests and samples, which script the answers of a game that has started.</summary>
    public void Replace(T? implementation) => other = implementation;
}
