/*
 * Checks tweens and sequences on one box by stepping the clock by known amounts and comparing its
 * place, scale or rotation with worked values. Callbacks write to a shared log, which shows their
 * order and how often they ran. Tweens are reached through the object returned, through a key, or
 * through the box they move. The later tests cover loops, failing callbacks, restarts from a
 * callback, and paths.
 */
using System.Numerics;

namespace Cellora.Engine.Tests;

public class TweenTests : EngineTest
{
    const float Tenth = 0.1f;

    readonly SceneObject box = Scenes.Add(new SceneObject("box"));
    readonly List<string> log = [];

    [Fact]
    public void A_punch_swells_and_ends_at_the_scale_it_began_with()
    {
        box.Scale = 2;
        box.PunchScale(0.5f, 0.2f);

        App.Step(0.06f);
        Assert.InRange(box.Scale, 2.4f, 2.5f);
        App.Step(0.2f);
        // Compared without tolerance: a punch must give back the exact scale, or repeated ones
        // would let it drift.
        Assert.Equal(2, box.Scale);
    }

    [Theory]
    [InlineData(Ease.Linear, 0.25f, 0.25f)]
    [InlineData(Ease.OutQuad, 0.5f, 0.75f)]
    [InlineData(Ease.InOutCubic, 0.25f, 0.0625f)]
    [InlineData(Ease.OutBack, 0.5f, 1.0877f)]
    [InlineData(Ease.OutBounce, 4 / 11f, 1)]
    [InlineData(Ease.OutElastic, 0.15f, 1.3536f)]
    public void An_ease_bends_the_way(Ease ease, float part, float expected)
    {
        // OutQuad at 0.5 is 1 - 0.5 * 0.5 = 0.75, and InOutCubic at 0.25 is 4 * 0.25^3 = 0.0625.
        // OutBack and OutElastic go past 1 on their way, so a part above 1 is valid.
        Assert.Equal(expected, new EaseCurve(ease).At(part), 3);
        foreach (var each in Enum.GetValues<Ease>())
        {
            Assert.Equal(0, new EaseCurve(each).At(0), 3);
            Assert.Equal(1, new EaseCurve(each).At(1), 3);
        }
    }

    [Fact]
    public void It_starts_from_the_value_of_the_moment_when_it_begins()
    {
        // The start value is read when the delay is over, so the later X = 5 counts. Of the 0.38
        // second frame 0.33 count; 0.05 of them finish the delay, and 0.28 move the box from 5 to
        // 6.4.
        box.MoveXTo(10, 1, Ease.Linear).After(Tenth);
        Step(1, Tenth / 2);
        box.X = 5;
        Step(1, Tenth / 2 + 0.33f);
        Assert.Equal(5 + 5 * 0.28f, box.X, 3); // the long frame was capped
        Step(5, 0.3f);
        Assert.Equal(10, box.X);
    }

    [Fact]
    public void Time_that_passed_before_it_was_made_does_not_count()
    {
        // The posted action makes the tween inside a frame of 0.3 seconds, and that frame must not
        // move it.
        Frames.Post(() => box.MoveXTo(1, 1, Ease.Linear));
        Step(1, 0.3f);
        Assert.Equal(0, box.X);
        Step(1, 0.3f);
        Assert.Equal(0.3f, box.X, 3);
    }

    [Fact]
    public void A_turn_takes_the_short_way_unless_it_is_told_how_far()
    {
        box.Rotation = 350;
        box.RotateTo(10, Tenth);
        Step(1, Tenth);
        // From 350 the short way to 10 is 20 forward, and the angle is not wrapped: 370. RotateBy
        // then goes the full way, 370 - 960 = -590.
        Assert.Equal(370, box.Rotation, 3);
        box.RotateBy(-960, Tenth);
        Step(1, Tenth);
        Assert.Equal(-590, box.Rotation, 3);
    }

    [Fact]
    public void Kill_stops_in_place_and_complete_jumps_to_the_end_with_its_action()
    {
        box.MoveXTo(10, 1, Ease.Linear).Key("slide").OnComplete(() => log.Add("done"));
        Step(1, Tenth);
        Tweens.Kill("slide");
        Step(1, Tenth);
        Assert.Equal(1, box.X, 3);
        Assert.Empty(log);

        box.MoveXTo(10, 1).OnComplete(() => log.Add("done"));
        Tweens.Complete(box);
        // The second call finds nothing left to complete, so the action runs only once.
        Tweens.Complete(box);
        Assert.Equal(10, box.X);
        Assert.Equal(["done"], log);

        box.MoveXTo(20, 1).OnComplete(() => log.Add("never"));
        Tweens.Complete(box, callbacks: false);
        Assert.Equal(20, box.X);
        Assert.Equal(["done"], log);
    }

    [Theory]
    [InlineData("end")]
    [InlineData("kill")]
    [InlineData("destroy")]
    public void Awaiting_ends_however_the_tween_does(string way)
    {
        var sequence = new Sequence().Append(box.ScaleTo(2, 1));
        var waiting = Wait(sequence);
        Step();
        if (way == "kill")
            sequence.Kill();
        if (way == "destroy")
            box.Destroy();
        Step(way == "end" ? 100 : 2);
        // Killing the sequence or destroying its target must end the await normally, without an
        // exception or a cancelled task.
        Assert.True(waiting.IsCompletedSuccessfully);

        static async Task Wait(Tween tween) => await tween;
    }

    [Fact]
    public void A_sequence_runs_its_steps_at_their_times()
    {
        new Sequence()
            .Append(box.MoveXTo(1, Tenth).OnComplete(() => log.Add("moved")))
            .Call(() => log.Add("called"))
            .Append(box.MoveXTo(3, Tenth, Ease.Linear))
            .Join(box.MoveYTo(1, Tenth))
            .CallAt(0, () => log.Add("first"))
            .OnComplete(() => log.Add("over"));

        // The steps end at 0.05, 0.15 and 0.25. At 0.05 only the call placed at 0 has run, though
        // it was added late. At 0.15 the second move is half way from 1 to 3, and at 0.25 it is
        // over, together with the joined one.
        Step(1, Tenth / 2);
        Assert.Equal(["first"], log);
        Step(1, Tenth);
        Assert.Equal(2, box.X, 3);
        Assert.Equal(["first", "moved", "called"], log);
        Step(1, Tenth);
        Assert.Equal((3, 1), (box.X, box.Y));
        Assert.Equal("over", log[^1]);
    }

    [Fact]
    public void Completing_a_sequence_runs_the_ends_of_its_tweens_but_not_its_calls()
    {
        var sequence = new Sequence()
            .Append(box.MoveXTo(1, 1).OnComplete(() => log.Add("moved")))
            .Call(() => log.Add("called"))
            .Append(box.MoveXTo(3, 1));
        sequence.OnComplete(() => log.Add("over"));
        Step();
        sequence.Complete();
        Assert.Equal(3, box.X);
        Assert.Equal(["moved", "over"], log);
    }

    [Fact]
    public void An_endless_loop_starts_each_round_from_its_first_values_and_calls_again()
    {
        var pulse = new Sequence(box).Append(box.ScaleTo(2, Tenth)).Call(() => log.Add("top")).Append(box.ScaleTo(1, Tenth));
        pulse.Loop();
        // 45 steps of 0.01 make 0.45 seconds. A round takes 0.2 and calls at its middle, so at 0.1
        // and 0.3; the next would come at 0.5.
        Step(45, Tenth / 10);
        Assert.Equal(2, log.Count);
        // An endless loop has no end to jump to, so Complete leaves it running; destroying the box
        // ends it.
        pulse.Complete();
        Assert.False(pulse.IsOver);
        box.DestroyNow();
        Step();
        Assert.True(pulse.IsOver);
    }

    /// <summary>In single precision a frame would be too short to count by then.</summary>
    [Fact]
    public void An_endless_loop_still_runs_after_a_week()
    {
        box.MoveXTo(1, 1, Ease.Linear).Unscaled().Loop();
        // Two weeks are 1,209,600 seconds, where neighbouring floats lie 0.125 apart, far more
        // than a frame. They are whole rounds, so the 30 frames after them make half of the next.
        Step(2, 7 * 24 * 3600);
        Step(30);
        Assert.Equal(0.5f, box.X, 2);
    }

    [Fact]
    public void A_loop_starts_with_everything_back_in_its_first_place()
    {
        new Sequence()
            .Append(box.MoveXTo(1, 1, Ease.Linear))
            .Append(box.MoveYTo(1, 1, Ease.Linear))
            .Call(() => log.Add("round"))
            .Loop();

        // 7 * 0.3 = 2.1 seconds, and a round takes 2. So the second round is 0.1 old: X has
        // started again, and Y must be back at 0 before its turn comes.
        Step(7, 0.3f);
        Assert.Equal(["round"], log);
        Assert.Equal(0.1f, box.X, 3);
        Assert.Equal(0, box.Y);
    }

    [Fact]
    public void Back_and_forth_a_sequence_runs_its_steps_in_the_reverse_order()
    {
        new Sequence()
            .Append(box.MoveXTo(1, 1, Ease.Linear))
            .Call(() => log.Add($"{box.Y} up"))
            .Append(box.MoveYTo(1, 1, Ease.Linear))
            .Loop(2, yoyo: true);

        // At 2.5 seconds the way back has undone half of the Y move, at 3.5 half of the X move.
        // The call is passed at 1 and at 3, both times with Y at 0, so on the way back it must
        // wait until Y has fully returned.
        Step(10, 0.25f);
        Assert.Equal(new Vector3(1, 0.5f, 0), box.Position);
        Step(4, 0.25f);
        Assert.Equal(new Vector3(0.5f, 0, 0), box.Position);
        Assert.Equal(["0 up", "0 up"], log);
        Step(2, 0.25f);
        Assert.Equal(Vector3.Zero, box.Position);
    }

    [Fact]
    public void A_callback_that_throws_stops_neither_its_sequence_nor_other_tweens()
    {
        Log.ToConsole = false;
        new Sequence().Call(Fail).Append(box.MoveXTo(1, Tenth).OnStart(Fail).OnComplete(Fail)).Call(() => log.Add("went on"));
        Step(2, Tenth);

        box.MoveXTo(2, 1).OnComplete(Fail);
        box.MoveYTo(2, 1).OnComplete(() => log.Add("ended"));
        // The first tween's action throws, and the second must still be completed and log "ended".
        Tweens.Complete(box);
        Assert.Equal(["went on", "ended"], log);

        static void Fail() => throw new InvalidOperationException("on purpose");
    }

    [Fact]
    public void A_completion_may_stop_its_own_key_and_start_anew_with_it()
    {
        var rounds = 0;
        Again();
        Step(10, Tenth);
        Assert.Equal(5, rounds);

        void Again()
        {
            // Runs inside the completion of the tween that holds this key, so killing it here must
            // not disturb the tween made next. The first call and four completions make five
            // rounds.
            Tweens.Kill("finger");
            if (rounds++ < 4)
                box.MoveTo(new Vector2(rounds, 0), Tenth).Key("finger").OnComplete(Again);
        }
    }

    [Fact]
    public void A_path_is_walked_at_even_speed()
    {
        box.MoveAlong([new(0, 0), new(1, 0), new(1, 3)], 1, Ease.Linear, smooth: false);
        Step(1, 0.25f);
        // The path is 1 + 3 = 4 long, so a quarter of the time reaches the corner. Equal time for
        // each stretch would only be there at half.
        Assert.Equal(new Vector3(1, 0, 0), box.Position);
        Step(1, 0.25f);
        Assert.Equal(new Vector3(1, 1, 0), box.Position);
    }
}
