using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>
/// A stored number that only grows. It reports each of its thresholds once, as an event with the threshold behind its key
/// ("AEO_LEVEL_10"); without thresholds it reports its bare key whenever it grows.
/// </summary>
[Guarded(GuardFamily.Platform)]
abstract class ActionEventBase(string key, params int[] allowedPostfixes)
{
    public event Action<string, int>? OnChangeValue;

    public event Action<string, int>? OnResetValue;

    public event Action<string, int>? OnSendEvent;

    public string Key => key;

    /// <summary>The thresholds, ascending.</summary>
    public IReadOnlyList<int> AllowedPostfixes => allowedPostfixes;

    public virtual string? Description => null;

    public virtual CallResponsibility Responsibility => CallResponsibility.PLATFORM;

    public virtual ActionEventType Type => ActionEventType.LT;

    /// <summary>Only for the type <see cref="ActionEventType.INST"/>.</summary>
    public virtual TimeSpan TimeLimit => TimeSpan.FromDays(1);

    public virtual bool UsePostfix => allowedPostfixes.Length > 0;

    /// <summary>Of the thresholds that one step crosses, all are sent.</summary>
    public virtual bool UseInterpolation => UsePostfix;

    /// <summary>Otherwise: the highest of them is sent. With neither, only a threshold that is met exactly.</summary>
    public virtual bool UseFitToAllowedPostfix => false;

    /// <summary>Each new value is an event as well, under the bare key.</summary>
    public virtual bool UseSendWithOnChangeValue => UsePostfix;

    public virtual ANALYTICS_TYPE AnalyticsType => ANALYTICS_TYPE.ALL;

    public virtual ANALYTICS_TYPE AnalyticsTypeWithOnChange => AnalyticsConstants.DEFAULT_ANALYTICS_TYPE;

    public ActionEventConfig? Config { get; set; }

    public int FirstPostfixValue => allowedPostfixes.FirstOrDefault();

    public int Value => Preferences.GetInt(ValueKey);

    /// <summary>The place of the last threshold that was sent.</summary>
    public int SentIndex
    {
        get => Preferences.GetInt(key + "_SentIndex", -1);
        set => Saved.Set(key + "_SentIndex", value);
    }

    /// <summary>That threshold itself.</summary>
    public int SendValue
    {
        get => Preferences.GetInt(key + "_SendValue");
        set => Saved.Set(key + "_SendValue", value);
    }

    public string CurrentEventName => UsePostfix ? Invariant($"{key}_{SendValue}") : key;

    public bool IsTimeout => Type switch
    {
        ActionEventType.DAILY or ActionEventType.LT => false,
        ActionEventType.D7 => SinceInstallDate() >= TimeSpan.FromDays(7),
        ActionEventType.D10 => SinceInstallDate() >= TimeSpan.FromDays(10),
        _ => SinceInstallTime() >= TimeLimit,
    };

    public bool IsSendable => !IsTimeout && (Type != ActionEventType.INST || UsePostfix || Value <= 1);

    string ValueKey { get; } = key + "_Value";

    public static TimeSpan SinceInstallDate() => Clock.Now - Profile.InstallTime.Date;

    public static TimeSpan SinceInstallTime() => Clock.Now - Profile.InstallTime;

    /// <summary>Called once in a run, when all counters are there.</summary>
    public virtual void Start() { }

    /// <summary>Thresholds that were sent stay sent.</summary>
    public virtual void Reset()
    {
        Preferences.Set(ValueKey, 0);
        OnResetValue.Raise(key, 0);
    }

    public void SetValue(int value)
    {
        if (Value >= value)
            return;

        Saved.Set(ValueKey, value);
        OnChangeValue.Raise(key, value);
        if (UseSendWithOnChangeValue)
        {
            AnalyticsHelper.LogEvent(key, AnalyticsTypeWithOnChange, value);
            R7NLogger.Log(Invariant($"OnChange SendEvent : {key}, value: {value}"));
        }
        CheckAndSend();
    }

    protected static int[] Steps(int count, int step = 1) => [.. Enumerable.Range(1, count).Select(n => n * step)];

    void CheckAndSend()
    {
        if (!IsSendable)
            return;
        if (!UsePostfix)
            Send("not use postfix and Send :: ");
        else
            foreach (var index in DueIndices())
                SendWithAllowedPostfix(index);
    }

    int[] DueIndices()
    {
        var (value, sent) = (Value, SentIndex);
        var reached = Enumerable.Range(0, allowedPostfixes.Length).Where(index => allowedPostfixes[index] <= value);
        if (UseInterpolation)
            return [.. reached.Where(index => index > sent)];
        if (UseFitToAllowedPostfix)
            return [.. reached.Where(index => index > sent).TakeLast(1)];
        return [.. reached.Where(index => allowedPostfixes[index] == value).Take(1)];
    }

    void SendWithAllowedPostfix(int index)
    {
        (SendValue, SentIndex) = (allowedPostfixes[index], index);
        Send("SendWithAllowedPostfix :: ");
    }

    void Send(string logLine)
    {
        var eventName = CurrentEventName;
        AnalyticsHelper.LogEvent(eventName, AnalyticsType, 1);
        R7NLogger.Log(logLine + eventName);
        OnSendEvent.Raise(key, Value);
    }
}
