using System.Globalization;

namespace Cellora;

/// <summary>Runs what the start consists of.</summary>
public static class AsyncUtility
{
    /// <summary>Seconds of work after which the frame loop gets its turn, so that a loading bar keeps moving.</summary>
    const double LongTaskTime = 0.1;

    /// <summary>One step after the other. One that fails is logged and keeps none of the others from running.</summary>
    public static async Task RunActions(string logName, IReadOnlyCollection<StartStep> steps, IProgress<float>? progress = null)
    {
        var lastFrame = Clock.RealTime;
        foreach (var (index, step) in steps.Index())
        {
            if (Clock.RealTime - lastFrame > LongTaskTime)
            {
                R7NLogger.Log($"RunActions: {logName}: {index}: overtime: {Seconds(lastFrame)}");
                await Frames.Next();
                lastFrame = Clock.RealTime;
            }

            var start = Clock.RealTime;
            R7NLogger.Log($"RunActions: {logName}: START {index}: {step.Name}");
            var part = new PartOfProgress(progress, index, steps.Count);
            await Run(step, part);
            part.Report(1);
            R7NLogger.Log($"RunActions: {logName}: END {index}: Elapsed: {Seconds(start)}");
        }
    }

    [Guarded(GuardFamily.Platform)]
    static async Task Run(StartStep step, IProgress<float> progress) => await step.Run(progress);

    static string Seconds(double since) => (Clock.RealTime - since).ToString("0.0000", CultureInfo.InvariantCulture);
}
