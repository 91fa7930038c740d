/*
 * Holds the engine's clock against the computer: its wall timestamps against the system's uptime,
 * and its local time against a time zone that changes while the game runs.
 */
using System.Globalization;

namespace Cellora.Engine.Tests;

public sealed class SystemTimeTests : EngineTest
{
    /// <summary>The system itself tells there how long it has been up, asleep or not.</summary>
    [Fact]
    public void Real_time_is_that_of_the_computer_with_its_sleep()
    {
        const string upTime = "/proc/uptime";
        Assert.SkipUnless(File.Exists(upTime), "only Linux tells");
        // The first number is the seconds since the start; it has a point in every culture.
        var seconds = double.Parse(File.ReadAllText(upTime).Split(' ')[0], CultureInfo.InvariantCulture);

        // Timestamp divided by frequency gives seconds, compared to within a minute.
        Assert.Equal(seconds, Clock.Wall.GetTimestamp() / (double)Clock.Wall.TimestampFrequency, 60.0);
    }

    [Fact]
    public void A_computer_that_travels_brings_its_new_time_zone()
    {
        const string variable = "TZ";
        Assert.SkipWhen(OperatingSystem.IsWindows(), "there no variable sets it");
        var home = Environment.GetEnvironmentVariable(variable);
        try
        {
            Environment.SetEnvironmentVariable(variable, "Asia/Seoul");
            // Nobody tells the clock of the change. Two frames of a minute each give it time to
            // notice.
            Step(2, 60);
            // Seoul is nine hours ahead all year.
            Assert.Equal(9, (Clock.Now - Clock.UtcNow).TotalHours, 0.1);
        }
        finally
        {
            Environment.SetEnvironmentVariable(variable, home);
            // .NET keeps the zone it has read, so without this the later tests would stay in
            // Seoul.
            TimeZoneInfo.ClearCachedData();
        }
    }
}
