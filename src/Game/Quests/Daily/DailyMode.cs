using System.Globalization;
using Cellora.Flow;
using Cellora.Play;
using Pick = (Cellora.Data.Package Package, Cellora.Data.Level Level);

namespace Cellora.Quests;

/// <summary>A mode that opens with the player's progress: one of the four daily packages, or the time attack.</summary>
sealed class DailyMode(int slot, string logWord, string lockedNotice)
{
    public static readonly DailyMode Easy = new(0, "easy", DailyAssertPopupHandler.Locked);
    public static readonly DailyMode Hard = new(1, "hard", DailyAssertPopupHandler.LockedHard);
    public static readonly DailyMode Rotate = new(2, "rotate", DailyAssertPopupHandler.LockedRotate);
    public static readonly DailyMode Normal = new(3, "normal", DailyAssertPopupHandler.LockedNormal);
    public static readonly DailyMode TimeAttack = new(4, "timeattack", DailyAssertPopupHandler.LockedTimeAttack);

    /// <summary>Kept for its day while the game runs, so that leaving a level doesn't swap it for another.</summary>
    List<Pick>? dailyLevelList;
    DateTime dailyLevelDay;

    static DailyMode() => App.Resetting += static () =>
        Easy.dailyLevelList = Hard.dailyLevelList = Rotate.dailyLevelList = Normal.dailyLevelList = null;

    public static string Today => Stamp(Clock.Now);

    /// <summary>Today's count is kept under it, and a daily package is named so.</summary>
    public string Id => Director.DailyIds[slot];

    /// <summary>Holds the day on which it was last finished.</summary>
    public string FinishKey => FormattableString.Invariant($"Daily{slot + 1}");

    public string LogWord => logWord;

    public string LockedNotice => lockedNotice;

    /// <summary>By the stricter rules a daily package has one level a day.</summary>
    int LevelCount => Director.IsDailyEase || this == TimeAttack ? Director.LevelsPerDay : 1;

    int Solved => LevelCount > 1 ? Math.Clamp(Director.GetTodayDailyAheadCount(Id), 0, LevelCount) : 0;

    /// <summary>A day to come was stored while the computer's clock was ahead: it must not lock the mode until then.</summary>
    bool IsFinishedToday =>
        DateTime.TryParse(Preferences.GetText(FinishKey), CultureInfo.InvariantCulture, out var day)
        && day.Date == Clock.Now.Date;

    /// <summary>As the days on which a mode was finished are stored.</summary>
    public static string Stamp(DateTime day) => day.ToString("yyyy-MM-dd", CultureInfo.InvariantCulture);

    /// <summary>How it stands now.</summary>
    public DailyState Review()
    {
        var isLocked = !Director.IsDailyUnlocked(Id, DataContainer.Data.StarCount());
        return new(isLocked, IsFinishedToday ? LevelCount : Solved, LevelCount);
    }

    /// <summary>Where today's run goes on; nothing when the catalogue lacks its levels.</summary>
    public DailyStart? Start()
    {
        if (this == TimeAttack)
            return StartTimeAttack();
        var package = DailyChoice.FindDailyPackage(Id);
        var run = new PlaySceneParameter { isDaily = true, currentPackageName = Id, levelList = [] };
        if (!Director.IsDailyEase)
            return DailyChoice.LevelOfToday(package, slot) is { } level ? new((package, level), run) : null;
        return DailyStart.At(Solved, run with { levelList = LevelsOfToday(package) });
    }

    List<Pick>? LevelsOfToday(Data.Package package)
    {
        if (dailyLevelDay != Clock.Now.Date)
            (dailyLevelDay, dailyLevelList) = (Clock.Now.Date, null);
        return dailyLevelList ??= DailyChoice.GoOnWhereLeft(DailyChoice.PickDailyLevels(package), Solved, package);
    }

    static DailyStart? StartTimeAttack()
    {
        var rounds = DailyChoice.PickTimeAttackLevels();
        Debugger.Assert(rounds is not null, "invalid timeattack package data");
        return DailyStart.At(0, new()
        {
            isDaily = true, isTimeAttack = true, limitTime = DailyChoice.TimeAttackSeconds, levelList = rounds,
        });
    }
}
