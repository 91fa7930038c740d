/*
 * Checks what the sender for mobile analytics hands to its service. Events and properties logged
 * before FirebaseInitializer.FinishCheck are held back, and that call decides whether they are
 * delivered or dropped, so each test makes it itself.
 */
using Cellora.Analytics;

namespace Cellora.Game.Tests;

public sealed class MobileSenderTests : AnalyticsTest
{
    [Theory]
    [InlineData(true, "user vendor, property ltv=1, event AEO_LEVEL_10, event level_start, close")]
    [InlineData(false, "")]
    public void Known_names_wait_for_the_check_behind_the_properties_and_are_dropped_without_the_service(bool isAvailable,
        string expected)
    {
        StartSetups();
        // Only the first name is known to the sender; the third differs from level_start by its
        // capital letter and is dropped.
        Array.ForEach(["AEO_LEVEL_10", "AEO_LEVEL_20", "Level_start"], name => AnalyticsHelper.LogEvent(name));
        AnalyticsHelper.SetUserProperty("ltv", "1");
        Assert.Empty(Mobile.Calls);

        FirebaseInitializer.FinishCheck(isAvailable);
        AnalyticsHelper.StartStageEvent("A");
        App.Quitting.Raise(0);
        Assert.Equal(expected,
            string.Join(", ", Mobile.Calls.Where(call => !call.Contains("AEO_SESS") && !call.Contains(Fake.Version))));
        // The session event has to come before the last call, which is the close.
        Assert.Equal(isAvailable, Mobile.Calls.SkipLast(1).Contains("event AEO_SESS"));
    }

    [Fact]
    public void Only_doubles_go_as_numbers_and_long_texts_are_cut()
    {
        StartSetups();
        FirebaseInitializer.FinishCheck(isAvailable: true);
        var full = new string('x', 100);
        // A text of 100 characters passes whole; one of 101 is cut to 97 and three underscores.
        // The unnamed double has become text by then.
        var parameters =
            new EventParameters().Add("d", 1.5).Add("f", 1.5f).Add("full", full).Add("long", full + "y").SetValues([2.5]);
        AnalyticsHelper.LogEvent("purchase", ANALYTICS_TYPE.FIREBASE, parameters);
        Assert.Equal(
            [new("d", Number: 1.5), new("f", "1.5"), new("full", full), new("long", full[..97] + "___"), new("v1", "2.5")],
            Assert.Single(Mobile.Events).Parameters);
    }
}
