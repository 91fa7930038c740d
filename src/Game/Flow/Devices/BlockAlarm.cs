using Cellora.Services;

namespace Cellora.Flow;

/// <summary>The reminder that calls a player back a day after he has left. As shipped there is none.</summary>
[Guarded]
static class BlockAlarm
{
    static bool DISABLE_LOCAL_COMEBACK => Configuration.Get("DisableLocalComeback", true);

    /// <summary>When the game ends.</summary>
    public static void RegisterAlarm()
    {
        Alarm.AllUnregister();
        if (!DISABLE_LOCAL_COMEBACK)
            RegisterRewardDailyAlarm();
    }

    /// <summary>A build that had the reminder may have left one behind.</summary>
    public static void ClearLegacyLocalComeback()
    {
        if (DISABLE_LOCAL_COMEBACK)
            Alarm.AllUnregister();
    }

    public static void RegisterRewardDailyAlarm()
    {
        var data = DataContainer.Data;
        if (!data.options.record.notice)
            return;
        var hasDaily = data.StarCount() >= Director.DailyUnlockCount || !data.userdata.record.isDailyLocked;
        var message = hasDaily ? "Play Daily Mission & Get Reward!" : "Try to assemble more pieces of shattered blocks.";
        Alarm.Register("RewardDaily", "Cellora", message, Clock.Now.AddDays(1), isSoundEnabled: false);
    }
}
