namespace Cellora.Flow;

/// <summary>Runs steps of the start one after the other. One that fails is logged, and the next begins.</summary>
static class StartSteps
{
    public static async Task Run(params Func<Task>[] steps)
    {
        foreach (var step in steps)
            await Attempt(step);
    }

    [Guarded]
    static async Task Attempt(Func<Task> step) => await step();
}
