namespace Cellora;

/// <summary>Runs what the start consists of.</summary>
static class AsyncUtility
{
    /// <summary>Seconds of work after which the frame loop gets its turn, so that a loading bar keeps moving.</summary>
    const double LongTaskTime = 0.1;

    /// <summary>One step after the other. One that fails is logged and keeps none of the others from running.</summary>
    public static async Task RunActions(string logName, IReadOnlyCollection<StartStep> steps, IProgress<float>? progress = null)
    {
        var begin = Clock.RealTime;
        var lastFrame = begin;
        foreach (var (index, step) in steps.Index())
        {
            if (Clock.RealTime - lastFrame > LongTaskTime)
            {
                R7NLogger.Log($"RunActions: {logName}: {index}: overtime: {Since(lastFrame)}");
                var left = Clock.RealTime;
                await Frames.Next();
                lastFrame = Clock.RealTime;
                begin += lastFrame - left; // the total counts the steps, not the frames between them
            }

            R7NLogger.Log($"RunActions: {logName}: START {index}");
            R7NLogger.Log($"RunActions: {logName}: Called {index}: {step.Name}");
            var start = Clock.RealTime;
            var part = new PartOfProgress(progress, index, steps.Count);
            await Run(step, part);
            part.Report(1);
            R7NLogger.Log($"RunActions: {logName}: END {index}: Elapsed: {Since(start)}, Total: {Since(begin)}");
        }
        R7NLogger.Log($"RunActions: {logName}: END ALL : {Since(begin)}");
    }

    [Guarded(GuardFamily.Platform)]
    static async Task Run(StartStep step, IProgress<float> progress) => await step.Run(progress);

    static TimeSpan Since(double time) => TimeSpan.FromSeconds(Clock.RealTime - time);
}
