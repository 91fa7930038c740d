/*
 * Keeps the daily limit on rewards in three layers: the server's stored number, then the
 * configuration's, then 999 while neither has given one.
 */
namespace Cellora.Ads;

sealed class RewardDailyLimitSetting() : RemoteNumberSetting("Reward Daily Limit")
{
    public const int DefaultValue = 999;
    const string RewardDailyLimitKey = "admanager_reward_daily_limit";

    /// <summary>The server's way to take its limit back.</summary>
    const int AsConfigured = -1;

    int adConfigRewardDailyLimit = DefaultValue;

    public override int Value
    {
        // A missing key and a stored -1 both lead to the configured limit: a stored 5 gives 5, a
        // stored -1 gives what the configuration said.
        get => Preferences.GetInt(RewardDailyLimitKey, AsConfigured) is var stored and not AsConfigured
            ? stored
            : adConfigRewardDailyLimit;
        set => Saved.Set(RewardDailyLimitKey, value);
    }

    /// <summary>
    /// A configuration without a limit leaves the earlier value standing.
    /// </summary>
    public void ApplyConfiguration(AdConfiguration configuration) =>
        adConfigRewardDailyLimit = configuration.RewardDailyLimit ?? adConfigRewardDailyLimit;

    public bool ApplyRemote(RemotePromotion remote) => ApplyRemote(remote.rewardDailyLimit);
}
