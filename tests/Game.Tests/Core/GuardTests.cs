namespace Cellora.Game.Tests;

public sealed class GuardTests : GameTest
{
    readonly GuardedSample sample = new();

    public GuardTests() => AllowErrors("asked to fail");

    [Theory]
    [InlineData(nameof(GuardedSample.Nothing), null, null)]
    [InlineData(nameof(GuardedSample.Status), R7NConstants.Success, R7NConstants.Fail)]
    [InlineData(nameof(GuardedSample.Long), 5L, -999999999L)]
    [InlineData(nameof(GuardedSample.Double), 5.0, -999999999.0)]
    [InlineData(nameof(GuardedSample.Float), 5f, -1000000000f)]
    [InlineData(nameof(GuardedSample.Truth), true, false)]
    [InlineData(nameof(GuardedSample.Text), "text", null)]
    [InlineData(nameof(GuardedSample.Day), DayOfWeek.Friday, DayOfWeek.Sunday)]
    [InlineData(nameof(GuardedSample.Exchange), 5, 0)]
    [InlineData(nameof(GuardedSample.Monday), DayOfWeek.Friday, DayOfWeek.Monday)]
    public void A_failure_has_a_defined_result(string operation, object? result, object? afterFailure)
    {
        var method = typeof(GuardedSample).GetMethod(operation)!;
        Assert.Equal(result, method.Invoke(sample, null));
        GuardedSample.Fails = true;
        Assert.Equal(afterFailure, method.Invoke(sample, null));
    }

    [Fact]
    public void Results_of_any_type_are_empty_after_a_failure()
    {
        GuardedSample.Fails = true;
        ExpectError(nameof(NullReferenceException));
        var kept = 1;
        Assert.Equal(default, sample.Pair());
        Assert.Null(sample.Generic("text"));
        Assert.False(sample.TryRead(out var value, ref kept));
        Assert.Equal((0, 5), (value, kept));
        Assert.Equal(R7NConstants.Fail, sample.Count);
    }

    [Fact]
    public void Outputs_of_any_type_are_kept_or_empty()
    {
        sample.Fill(out var list, out var number, out var pair, out var array);
        Assert.Equal((5, 5, (5, "text"), 5), (list![0], number, pair, array![0]));
        GuardedSample.Fails = true;
        sample.Fill(out list, out number, out pair, out array);
        Assert.Equal((null, null, default, null), (list, number, pair, array));
    }

    [Theory]
    [InlineData(false, 5, 5)]
    [InlineData(true, 0, 7)]
    public void A_task_that_is_handed_on_keeps_its_later_fault_to_itself(bool fails, int generic, int chosen)
    {
        var source = new TaskCompletionSource<int>();
        var both = Task.WhenAll(sample.HandedOn(source.Task), sample.HandedOnPlainValue(source.Task).AsTask());
        var results = Task.WhenAll(sample.HandedOnGeneric(source.Task), sample.HandedOnValue(source.Task).AsTask());
        if (fails)
            source.SetException(new InvalidOperationException("asked to fail"));
        else
            source.SetResult(5);

        Finish(both);
        Assert.Equal([generic, chosen], Finish(results));
        Assert.Equal(fails ? 4 : 0, Warnings.Count());
    }

    [Fact]
    public void Every_way_out_of_a_method_keeps_its_result() =>
        Assert.Equal([0, 1, 2, 3], Enumerable.Range(0, 4).Select(sample.Branches));

    [Fact]
    public void A_method_may_have_no_way_out_but_a_failure()
    {
        sample.FailsBeforeFinally();
        Assert.Equal(
            [R7NConstants.Fail, R7NConstants.Fail, 0, R7NConstants.Fail],
            [sample.OnlyFails(), sample.FailsAnew(), sample.FailsAnewInside<int>(), Finish(sample.FailsAwaited())]);
        Assert.Equal(5, Warnings.Count());
    }

    [Fact]
    public async Task A_forwarded_task_can_be_awaited_after_a_failure()
    {
        GuardedSample.Fails = true;
        await sample.Forwarded();
        Assert.Equal(R7NConstants.Fail, await sample.ForwardedStatus());
        Assert.False(await sample.ForwardedTruth());
    }

    [Theory]
    [InlineData(false, 5, true, 1)]
    [InlineData(true, R7NConstants.Fail, false, null)]
    public void Awaitable_operations_end_without_a_fault(bool fails, int status, bool truth, int? count)
    {
        var first = new TaskCompletionSource();
        var plain = sample.Awaited(first.Task);
        var withStatus = sample.AwaitedStatus(first.Task);
        var withTruth = sample.AwaitedTruth(first.Task);
        var generic = sample.AwaitedGeneric(first.Task, "text");
        sample.OnClick(first.Task);
        Assert.False(plain.IsCompleted);

        GuardedSample.Fails = fails;
        first.SetResult();
        Step();

        Assert.True(plain.IsCompletedSuccessfully);
        Assert.Equal((status, truth), (Ended(withStatus), Ended(withTruth.AsTask())));
        Assert.Equal(count, Ended(generic)?.Count);
        Assert.Equal(fails ? 5 : 0, Warnings.Count());
    }

    [Fact]
    public void A_failure_is_logged_once_with_its_place()
    {
        GuardedSample.Fails = true;
        sample.Outer();
        var warning = Assert.Single(Warnings);
        Assert.Contains("asked to fail", warning);
        Assert.Contains($"{nameof(GuardedSample)}.{nameof(GuardedSample.Nothing)}()", warning);
        Assert.Contains("GuardedSample.cs:line ", warning);
    }

    [Fact]
    public void The_family_decides_where_a_failure_is_logged()
    {
        GuardedSample.Fails = true;
        sample.OfPlatform();
        sample.OfUtility();
        Assert.Equal([LogKind.Error, LogKind.Warning], Console.Select(line => line.Kind));
        Assert.DoesNotContain("[WARNING]_", Console[1].Text);
    }

    [Fact]
    public void What_is_excluded_throws()
    {
        GuardedSample.Fails = true;
        Assert.Throws<InvalidOperationException>(sample.Unguarded);
        Assert.Throws<InvalidOperationException>(() => sample.Routine().Count());
    }

    [Theory]
    [InlineData(10.0, false, 0)]
    [InlineData(10.5, false, 1)]
    [InlineData(10.5, true, 2)]
    public void A_call_of_more_than_ten_seconds_is_reported(double seconds, bool fails, int lines)
    {
        Step();
        var first = new TaskCompletionSource();
        var slow = sample.Awaited(first.Task);
        GuardedSample.Fails = fails;
        Step(0);
        Time.Advance(seconds);
        first.SetResult();
        Step(0);

        Assert.True(slow.IsCompletedSuccessfully);
        Assert.Equal(lines, Warnings.Count());
        if (lines > 0)
            Assert.Contains("[Profiler] Awaited took 10.5s (exceeded R7NConstants.ExecThresholds)", Warnings.Last());
    }

    [Theory]
    [InlineData(1, 0)]
    [InlineData(11, 1)]
    public void The_time_in_which_the_player_reads_a_question_does_not_count(double secondsAfterAnswer, int lines)
    {
        Step();
        var work = new TaskCompletionSource();
        var call = sample.Awaited(Task.WhenAll(Alerts.Show("Sync code", "Write it down.", "OK"), work.Task));
        Step(30);
        Click("OK");
        Time.Advance(secondsAfterAnswer);
        work.SetResult();
        StepUntil(() => call.IsCompleted);

        Assert.Equal(lines, Warnings.Count());
    }

    [Fact]
    public void A_guarded_call_allocates_nothing()
    {
        sample.Exchange();
        var before = GC.GetAllocatedBytesForCurrentThread();
        for (var i = 0; i < 1000; i++)
            sample.Exchange();
        Assert.Equal(before, GC.GetAllocatedBytesForCurrentThread());
    }

    static T Ended<T>(Task<T> task) => task.IsCompletedSuccessfully ? task.GetAwaiter().GetResult() : throw new InvalidOperationException("still running");
}
