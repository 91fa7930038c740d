namespace Cellora;

// Making copies before they are needed, and finding out how many that are.
partial class PoolManager
{
    /// <summary>Seconds of a frame that may go into making copies.</summary>
    const double FrameBudget = 0.034;

    /// <summary>None unless the build configuration asks for one.</summary>
    public IPoolRecorder? Recorder { get; private set; }

    /// <summary>Ends at once: templates are code, so there is none to wait for.</summary>
    public Task WarmUpItemAsync(string itemName, int count)
    {
        WarmUpItem(itemName, count);
        return Task.CompletedTask;
    }

    /// <summary>Makes one more copy, however many there are.</summary>
    public Task WarmUpItemAsyncIndividually(string itemName)
    {
        WarmUpPoolInfo(GetPool(itemName), itemName);
        return Task.CompletedTask;
    }

    /// <summary>Makes as many copies as the list says, on top of those there are. Tells how many of how many are done.</summary>
    public async Task WarmUpByRecordAsync(IReadOnlyList<PoolSetting.WarmUpInfo> infos, Action<int, int>? progress = null)
    {
        var (done, total) = (0, infos.Sum(static info => info.Count));
        progress?.Invoke(done, total);
        var start = Clock.RealTime;
        foreach (var info in infos)
            for (var i = 0; i < info.Count; i++)
            {
                await WarmUpItemAsyncIndividually(info.ItemName);
                progress?.Invoke(++done, total);
                if (Clock.RealTime - start < FrameBudget)
                    continue;
                await Frames.Next();
                start = Clock.RealTime;
            }
    }

    public void ApplyRecordMode()
    {
        var isSimple = Configuration.Get(Pool.RecordSimpleModeKey, false);
        Recorder = isSimple ? new PoolSimpleRecorder() : new PoolRecorder();
        SubjectManager.SubscribeSubjects((ISubjectEvent)Recorder);
    }
}
