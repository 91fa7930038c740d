/*
 * Checks that an event gathers a burst of calls into one, made after a wait that shrinks as the
 * burst grows. The constructor hooks up a list that records what listeners get, and the tests move
 * time by hand and compare that list.
 */
using Cellora.Teams;

namespace Cellora.Game.Tests;

public sealed class ThrottleActionTests : GameTest
{
    readonly ThrottleAction<int> changed = new(0.1f);
    readonly List<int> heard = [];

    public ThrottleActionTests() => changed.AddListener(heard.Add);

    /// <summary>
    /// Frames last 0.03 s and the full wait is 0.1 s. One change is heard in the fourth frame (0.12
    /// s), three in the third (0.09 s), ten in the first.
    /// </summary>
    [Theory]
    [InlineData(1, 4)]
    [InlineData(3, 3)]
    [InlineData(10, 1)]
    public void A_burst_is_heard_once_and_the_sooner_the_longer_it_is_even_while_game_time_stands(int changes, int frames)
    {
        Clock.Scale = 0;
        for (var value = 1; value <= changes; value++)
            changed.ThrottleInvoke(value);

        for (var frame = 0; frame < frames; frame++)
        {
            Assert.Empty(heard);
            Step(0.03f);
        }
        Assert.Equal([changes], heard);
        Pass(1);
        Assert.Single(heard);
    }

    [Fact]
    public void An_immediate_call_leaves_the_wait_running()
    {
        changed.ThrottleInvoke(1);
        changed.InvokeImmediately(2);
        Assert.Equal([2], heard);
        Pass(1);
        // The wait begun by the first call still ends in a call, but with the latest value, 2, and
        // not with 1.
        Assert.Equal([2, 2], heard);
    }

    [Fact]
    public void A_listener_that_fires_again_or_fails_neither_loops_nor_jams_the_event()
    {
        // Fires during the call itself; neither 2 nor 6 is heard later, so such a nested call is
        // dropped.
        changed.AddListener(value => changed.ThrottleInvoke(value + 1));
        changed.AddListener(_ => throw new InvalidOperationException("broken listener"));
        AllowErrors("broken listener");

        changed.ThrottleInvoke(1);
        Pass(1);
        changed.ThrottleInvoke(5);
        Pass(1);

        Assert.Equal([1, 5], heard);
    }
}
