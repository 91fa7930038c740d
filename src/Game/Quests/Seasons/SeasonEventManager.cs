using System.Text.Json.Serialization;

namespace Cellora.Quests;

/// <summary>
/// The seasons as they ship, and which of them is running. It is chosen once, at the start of the game: a season doesn't begin or
/// end under the player's hands.
/// </summary>
sealed partial class SeasonEventManager : SingletonScriptableBase<SeasonEventManager>
{
    /// <summary>Holds the name of the season while one is applied.</summary>
    const string AppliedKey = "Season Event";

    /// <summary>Stands in keys where no season is running.</summary>
    const string NoSeason = "classic";

    static SeasonEventManager() =>
        App.Resetting += static () => (GetNowTimeOverride, OnRefreshAudio, OnForceThemeForQA) = (null, null, null);

    /// <summary>
    /// The season was chosen, applied or reverted, or its theme was switched. Outside a season its value is null.
    /// </summary>
    public event Action<SeasonEventData?>? OnSeasonChanged;

    public static Func<DateTime>? GetNowTimeOverride { get; set; }

    public static DateTime Now => GetNowTimeOverride?.Invoke() ?? Clock.Now;

    /// <summary>Where two overlap, the first wins.</summary>
    public List<SeasonEventData> Events { get; init; } = [];

    public string CommonBGMName { get; init; } = "bg_title_classic";

    public string CommonBtnClickName { get; init; } = "se_btnclick";

    [JsonIgnore]
    public SeasonEventData? CurrentEvent { get; set; }

    public bool IsEventSeason => CurrentEvent is not null;

    /// <summary>The one that a start of the game would choose now.</summary>
    [JsonIgnore]
    public SeasonEventData? SeasonOfToday =>
        Events.Find(static season => SeasonPeriod.Holds(Now, season.StartTime, season.EndTime));

    public bool HasBeenApplying { get; private set; }

    /// <summary>The year in which the running season began; without one, this year.</summary>
    public int SeasonYear => GetEventPeriod(isStart: true).Year;

    protected override bool IsOptional => true;

    public override string GetPathUnderResourcesFolder() => "SeasonEvent/Manager.asset";

    /// <summary>Midnight of that day in this year.</summary>
    public static DateTime ChangeMMdd(string mmdd) =>
        SeasonPeriod.Day(mmdd, Clock.Now.Year) ?? throw new FormatException($"'{mmdd}' is no day: write it as MMdd.");

    public void Init()
    {
        (CurrentEvent, HasBeenApplying) = (null, false);
        if (originAudioList.Length == 0)
            ImportAudio();
        if (IsRuntimeCheatActive)
        {
            CurrentEvent = RuntimeCheatEventTarget;
            ClearRuntimeCheatPopupFlagsIfChanged();
        }
        else
            SelectByPeriod();
        BroadcastSeasonChanged();
    }

    public void SelectByPeriod() => CurrentEvent = SeasonOfToday ?? CurrentEvent;

    /// <summary>The first or the last second of the running season; without one, now.</summary>
    public DateTime GetEventPeriod(bool isStart) => isStart ? PeriodOf(CurrentEvent).Start : PeriodOf(CurrentEvent).End;

    public static (DateTime Start, DateTime End) PeriodOf(SeasonEventData? season) =>
        season is not null && SeasonPeriod.Around(Now, season.StartTime, season.EndTime) is { } period
            ? (period.Start, period.End)
            : (Now, Now);

    /// <summary>
    /// Applies this season, or the running one anew: after a purchase that brings everything on the screen up to date.
    /// </summary>
    public void ApplyEvent(SeasonEventData? newData = null)
    {
        if ((newData ?? CurrentEvent) is not { } season)
        {
            Log.Warning("[SeasonEventManager] ApplyEvent: there is no event to apply. (newData and CurrentEvent are both null)");
            return;
        }
        (CurrentEvent, HasBeenApplying) = (season, true);
        Saved.Set(AppliedKey, season.Info.EventName);
        ResolveSounds(season);
        BroadcastSeasonChanged();
    }

    public void RevertEvent(bool shouldResetEvent)
    {
        if (!HasBeenApplying)
            return;
        HasBeenApplying = false;
        Preferences.Delete(AppliedKey);
        Preferences.Save();
        if (shouldResetEvent)
            CurrentEvent = null;
        OnSeasonChanged.Raise(CurrentEvent);
    }

    public void BroadcastSeasonChanged()
    {
        ResetThemeToggleIfEventChanged();
        OnSeasonChanged.Raise(CurrentEvent);
    }
}
