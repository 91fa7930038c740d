/*
 * Checks when waiting and posted work goes on, and on which thread, and what pausing and stillness
 * do to the frames. Most tests start something, move the engine on with Step, and look at what has
 * reached the log. xUnit makes a new instance for each test, so the log starts empty.
 */
namespace Cellora.Engine.Tests;

public class FramesTests : EngineTest
{
    readonly List<string> log = [];

    [Fact]
    public void What_waits_goes_on_first_in_first_out_after_posted_work()
    {
        // Runs up to its await at once, so both waits are in line before the post, which still
        // goes first.
        Wait("first").Forget();
        Wait("second").Forget();
        Frames.Post(() => log.Add("posted"));
        Assert.Empty(log);
        Step();
        Assert.Equal(["posted", "first", "second"], log);

        async Task Wait(string name)
        {
            await Frames.Next();
            log.Add(name);
        }
    }

    [Fact]
    public void A_finished_wait_goes_on_at_once()
    {
        // Awaiting a task that is already complete doesn't suspend, so the log is filled before
        // the call returns and no Step is needed.
        Run().Forget();
        Assert.Equal(["on"], log);

        async Task Run()
        {
            await Task.CompletedTask;
            log.Add("on");
        }
    }

    [Fact]
    public void Work_of_another_thread_comes_back_to_the_main_thread()
    {
        var worker = Task.Run(() => 6 * 7);
        Run().Forget();
        // The steps have to go on while waiting, because the answer comes back to this thread only
        // within a frame. Ten seconds is the limit for a slow machine.
        SpinWait.SpinUntil(() => { Step(); return log.Count > 0; }, 10_000);
        Assert.Equal(["42 on main"], log);

        async Task Run()
        {
            var answer = await worker;
            log.Add($"{answer} {(Frames.OnMainThread ? "on main" : "astray")}");
        }
    }

    [Fact]
    public void An_awaitable_outlives_the_object_that_started_it_and_stops_when_told()
    {
        using var stop = new CancellationTokenSource();
        var item = Scenes.Add(new SceneObject());
        Later(default).Forget();
        Later(stop.Token).Forget();
        item.DestroyNow();
        stop.Cancel();
        // Two frames of 0.3 seconds make 0.6, which is past the delay of 0.5. One "later" comes
        // from the wait without a token; the cancelled one writes nothing.
        Step(2, 0.3f);
        Assert.Equal(["later"], log);

        async Task Later(CancellationToken token)
        {
            await Frames.Delay(0.5f, token);
            log.Add("later");
        }
    }

    [Fact]
    public void Pause_and_return_are_said_once_each_in_order()
    {
        // Handlers run by rising order, not as they were added: 1, 2, then 5. The one in the
        // middle throws, which must not keep "late" from being called, and the first removes
        // itself during the call without upsetting the rest.
        App.Paused.Add(paused => log.Add($"late {paused}"), order: 5);
        App.Paused.Add(_ => throw new InvalidOperationException("on purpose"), order: 2);
        App.Paused.Add(Once, order: 1);
        Log.ToConsole = false;
        App.SetPaused(true);
        // Nothing changes here, so no handler may be called a second time.
        App.SetPaused(true);
        App.SetPaused(false);
        Assert.Equal(["once True", "late True", "late False"], log);

        void Once(bool paused)
        {
            log.Add($"once {paused}");
            App.Paused.Remove(Once);
        }
    }

    [Fact]
    public void Other_threads_may_wait_for_a_frame_too()
    {
        // Waits from 500 pool tasks reach the queue while this thread is stepping, so a wait lost
        // between the threads would keep the whole from completing.
        var waiting = Task.WhenAll(Enumerable.Range(0, 500).Select(_ => Task.Run(() => Frames.Next())));
        Assert.True(SpinWait.SpinUntil(() => { Step(); return waiting.IsCompletedSuccessfully; }, 10_000));
    }

    [Fact]
    public void Waiting_for_a_condition_costs_a_frame_wherever_it_begins()
    {
        // Begins inside a frame, with a condition that is true from the start. Even so the first
        // Step leaves the log empty and the second one fills it.
        Frames.Post(() => Run().Forget());
        Step();
        Assert.Empty(log);
        Step();
        Assert.Equal(["on"], log);

        async Task Run()
        {
            await Frames.Until(() => true);
            log.Add("on");
        }
    }

    [Fact]
    public void Only_while_nothing_stirs_the_frames_may_slow_down()
    {
        using var surface = SkiaSharp.SKSurface.Create(new SkiaSharp.SKImageInfo(Screen.Width, Screen.Height));
        Renderer.Target = surface.Canvas;
        var box = new Cover();
        Scenes.Add(new Canvas { box });
        // Thirty frames without a change are enough to become calm; the loop below counts on the
        // same number after each stir.
        Step(30);
        Assert.True(App.IsCalm);

        // The fade follows the halving of Alpha, so that it has something to change even though it
        // takes no time.
        Action[] stirs =
        [
            () => box.X++,
            () => box.Alpha /= 2,
            () => box.FadeTo(1, 0),
            () => Input.Move(new(1, 1)),
            () => Frames.Post(static () => { }),
        ];
        foreach (var stir in stirs)
        {
            stir();
            Step();
            Assert.False(App.IsCalm);
            Step(30);
            Assert.True(App.IsCalm);
        }
    }

    [Fact]
    public void Game_time_stands_still_while_the_window_is_hidden()
    {
        var thing = Scenes.Add(new SceneObject());
        // Due after half a second of game time, which is 30 frames at the default pace.
        thing.Destroy(0.5f);
        App.SetPaused(true);
        Step(60);
        Assert.Equal((0, true), (Clock.Time, IsAlive(thing)));
        // Sixty default frames make one second, and the unscaled clock has counted them although
        // the game's own stayed at 0.
        Assert.Equal(1, Clock.UnscaledTime, 0.01f);

        App.SetPaused(false);
        // 31 frames are just over half a second, counted from the return and not from before the
        // pause.
        Step(31);
        Assert.False(IsAlive(thing));
    }
}
