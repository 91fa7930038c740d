namespace Cellora.Analytics;

/// <summary>A period of the calendar that begins at a local midnight, and goes on while the game is closed.</summary>
[Guarded(GuardFamily.Platform)]
sealed class PeriodicCondition(string key, TimeSpan period)
{
    const string Format = "yyyy-MM-dd HH:mm:ss";

    public event Action? OnTimeCallback;

    public TimeSpan Period => period;

    /// <summary>A stored text that is no date lies far in the past: the period ends at once, and a good one is stored.</summary>
    public DateTime From
    {
        get => Preferences.Has(FromKey) ? SafeConvertUtil.StringToDateTime(Preferences.GetText(FromKey)!, Format) : InstallDate;
        set => Saved.Set(FromKey, SafeConvertUtil.DateTimeToString(value, Format));
    }

    /// <summary>Also when the period began in days to come: the clock was ahead.</summary>
    public bool IsOnTime => Clock.Now - From is var passed && (passed > Period || passed < TimeSpan.Zero);

    static DateTime InstallDate => Profile.InstallTime.Date;

    string FromKey => key + "_From";

    /// <summary>
    /// Calls back once, however many periods have passed. After a callback that fails, the next check tries again.
    /// </summary>
    public void Check()
    {
        if (!IsOnTime)
            return;
        OnTimeCallback?.Invoke();
        Reset();
    }

    public void Reset() => From = Clock.Now.Date;
}
