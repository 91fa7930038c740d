using Cellora.Analytics;

namespace Cellora.Bench;

/// <summary>What a page pays for logging an event with three values, in a build that has nowhere to send it.</summary>
static class EventCost
{
    const int Calls = 1000;

    /// <summary>So that the runtime has compiled the code for good.</summary>
    const int Turns = 5;

    public static void Run()
    {
        App.Reset();
        Preferences.UseMemory();
        RuntimeGeneratedInitializer.SubsystemRegistration();
        R7NLogger.EnableLocalLog = false;
        Platform.IsTOSAgreed = true;
        Measure.AtMost(5, "an event without a sender", Microseconds(), "µs");

        new AnalyticsSetup().BeforeFirstScene();
        Measure.AtMost(5, "an event for senders without addresses", Microseconds(), "µs");
        App.Reset();
    }

    static double Microseconds() => Enumerable.Range(0, Turns).Min(static _ => Measure.Nanoseconds(Calls, static () =>
    {
        for (var i = 0; i < Calls; i++)
            AnalyticsHelper.LogEvent("Economy", "HINT", i, 9.9f);
    })) / 1000;
}
