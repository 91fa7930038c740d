/*
 * Watches how the network checkers report to their listeners, with scripted web answers and
 * simulated time. A verdict is passed on when it differs from the last one, so the list heard
 * holds changes and not checks, while Web.Sent shows how many requests were made.
 */
using Cellora.Net;

namespace Cellora.Game.Tests;

public sealed class ReachabilityTests : GameTest
{
    const string Url = "https://example.com/";

    readonly List<bool> heard = [];

    [Fact]
    public void Only_changes_are_told_and_failures_only_after_all_tries()
    {
        // Nothing answers yet, so three requests go out before the first false is heard.
        var key = NetworkChecker.AddCheckerWithHttpHead(Url, 3, 1, 5, heard.Add);
        StepUntil(() => heard.Count == 1);
        Assert.Equal(3, Web.Sent.Count);

        Web.Answer(Url, "", 500); // any answer shows that the way is open
        // Two more checks fit into this time and both succeed, but the second changes nothing and
        // is not told.
        Pass(8);
        Assert.Equal([false, true], heard);
        Assert.Equal(5, Web.Sent.Count);

        NetworkChecker.RemoveChecker(key);
        // With the checker removed, neither the lost connection nor the passing time may add a
        // verdict or a request.
        Device.IsOnline = false;
        Pass(6);
        Assert.Equal((2, 5), (heard.Count, Web.Sent.Count));
    }

    [Fact]
    public void A_check_that_cannot_be_made_is_no_success()
    {
        ExpectError("URI");
        NetworkChecker.AddCheckerWithHttpHead("no address", 1, 9, 9, heard.Add);
        NetworkChecker.AddCheckerWithPing(null!, 1, 9, 9, heard.Add);
        Pass(1);
        Assert.Equal([false, false], heard);
    }

    [Fact]
    public void A_failing_listener_ends_nothing()
    {
        ExpectError("listener");
        NetworkChecker.AddCheckerWithEngineDefault(5, 2, 600, isReachable =>
        {
            heard.Add(isReachable);
            throw new InvalidOperationException("listener");
        });
        // The listener throws at each verdict, so hearing all three shows that the checker
        // outlives the exception.
        foreach (var isOnline in new[] { true, false, true })
        {
            Device.IsOnline = isOnline;
            Step();
        }
        Assert.Equal([true, false, true], heard);
    }

    [Fact]
    public void Whoever_comes_late_hears_the_global_verdict_and_a_replaced_routine_is_silent()
    {
        GlobalNetworkChecker.SetCheckerWithEngineDefault(5, 2, 600);
        // The second call replaces the first routine. If both ran on, the listener could hear the
        // loss twice.
        GlobalNetworkChecker.SetCheckerWithEngineDefault(5, 2, 600);
        Step();
        // The verdict was reached before this listener came, so true is handed to it on joining.
        GlobalNetworkChecker.OnNetworkStateChanged += heard.Add;
        Device.IsOnline = false;
        Step();

        Assert.Equal([true, false], heard);
        Assert.False(GlobalNetworkChecker.IsReachable);
    }
}
