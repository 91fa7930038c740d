namespace Cellora;

/// <summary>One of several things that are done in order, with its name for the log.</summary>
sealed record StartStep(string Name, Func<IProgress<float>, Task> Run)
{
    public StartStep(Func<IProgress<float>, Task> run) : this(NameOf(run), run) { }

    public StartStep(Action run) : this(NameOf(run), run) { }

    public StartStep(string name, Action run) : this(name, _ =>
    {
        run();
        return Task.CompletedTask;
    })
    { }

    /// <summary>Somebody who waits for an event, by the name of his method.</summary>
    public static string NameOf(Delegate handler) => $"{handler.Method.DeclaringType?.Name}.{handler.Method.Name}";
}
