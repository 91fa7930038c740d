namespace Cellora.Game.Tests;

/// <summary>One operation of each shape that the build guards. Each fails when told to.</summary>
[Guarded]
sealed class GuardedSample
{
    static GuardedSample() => App.Resetting += () => Fails = false;

    public static bool Fails { get; set; }

    public List<int>? Missing { get; set; }

    public int Count => Missing!.Count;

    public void Nothing() => Work();

    public void Outer() => Nothing();

    public int Status() => Work(R7NConstants.Success);

    public long Long() => Work(5L);

    public double Double() => Work(5.0);

    public float Float() => Work(5f);

    public bool Truth() => Work(true);

    public string? Text() => Work("text");

    public (int, string) Pair() => Work((5, "text"));

    public DayOfWeek Day() => Work(DayOfWeek.Friday);

    public T? Generic<T>(T value) => Work(value);

    [Guarded(Failure = 0)]
    public int Exchange() => Work(5);

    [Guarded(Failure = DayOfWeek.Sunday + 1)]
    public DayOfWeek Monday() => Work(DayOfWeek.Friday);

    public bool TryRead(out int value, ref int kept)
    {
        value = kept = 5;
        return Work(true);
    }

    public void Fill(out List<int>? list, out int? number, out (int, string) pair, out int[]? array)
    {
        (list, number, pair, array) = ([5], 5, (5, "text"), [5]);
        Work();
    }

    public int Branches(int way)
    {
        try
        {
            if (way == 0)
                return 0;
            foreach (var i in new[] { 1, 2 })
                if (i == way)
                    return i;
        }
        catch (InvalidOperationException)
        {
            return -1;
        }
        finally
        {
            Work();
        }
        return 3;
    }

    public int OnlyFails() => throw new InvalidOperationException("asked to fail");

    public void FailsBeforeFinally()
    {
        try { throw new InvalidOperationException("asked to fail"); }
        finally { Missing = []; }
    }

    public int FailsAnew()
    {
        try { throw new InvalidOperationException("asked to fail"); }
        catch (InvalidOperationException) { throw; }
    }

    public T FailsAnewInside<T>()
    {
        try
        {
            try { throw new InvalidOperationException("asked to fail"); }
            finally { Missing = []; }
        }
        catch (Exception exception) when (exception is not IOException)
        {
            try { throw; }
            catch (InvalidOperationException) { throw; }
        }
    }

    public async Task<int> FailsAwaited()
    {
        try
        {
            await Task.CompletedTask;
            throw new InvalidOperationException("asked to fail");
        }
        finally
        {
            Missing = [];
        }
    }

    public Task Forwarded() => Work(Task.Delay(-1));

    public Task<int> ForwardedStatus() => Work(Task.FromResult(5));

    public ValueTask<bool> ForwardedTruth() => Work(new ValueTask<bool>(true));

    public Task HandedOn(Task task) => Work(task);

    public Task<T> HandedOnGeneric<T>(Task<T> task) => Work(task);

    [Guarded(Failure = 7)]
    public ValueTask<int> HandedOnValue(Task<int> task) => new(task);

    public ValueTask HandedOnPlainValue(Task task) => new(task);

    public async Task Awaited(Task first)
    {
        await first;
        Work();
    }

    public async Task<int> AwaitedStatus(Task first)
    {
        await first;
        return Work(5);
    }

    public async ValueTask<bool> AwaitedTruth(Task first)
    {
        await first;
        return Work(true);
    }

    public async Task<List<T>> AwaitedGeneric<T>(Task first, T value)
    {
        await first;
        return Work<List<T>>([value]);
    }

    public async void OnClick(Task first)
    {
        await first;
        Work();
    }

    [Guarded(GuardFamily.Platform)]
    public void OfPlatform() => Work();

    [Guarded(GuardFamily.Utility)]
    public void OfUtility() => Work();

    [NonTryCatchable]
    public void Unguarded() => Work();

    public IEnumerable<int> Routine()
    {
        yield return 1;
        Work();
    }

    [NonTryCatchable]
    static void Work()
    {
        if (Fails)
            throw new InvalidOperationException("asked to fail");
    }

    [NonTryCatchable]
    static T Work<T>(T result)
    {
        Work();
        return result;
    }
}
