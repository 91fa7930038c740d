namespace Cellora.Ads;

/// <summary>
/// The four settings that the server may change. What it has said is stored and holds, also after a restart, until it says
/// something else.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed class PromotionSettings
{
    readonly InterstitialTriggerLevelSetting triggerLevel = new();
    readonly RewardDailyLimitSetting dailyLimit = new();
    readonly InterstitialBlockedCountriesSetting blockedCountries = new();

    public PromotionSettings(Func<AdConfiguration?> getConfiguration, Func<string> getCurrentCountry)
    {
        var zones = new InterstitialZoneSetting(getConfiguration, getCurrentCountry);
        RemotePromotionApplyHandlers =
            [triggerLevel.ApplyRemote, dailyLimit.ApplyRemote, blockedCountries.ApplyRemote, zones.ApplyRemote];
    }

    /// <summary>False when it failed; those after it are left out then.</summary>
    public delegate bool RemotePromotionApplyHandler(RemotePromotion remotePromotion);

    public IReadOnlyList<RemotePromotionApplyHandler> RemotePromotionApplyHandlers { get; }

    public int InterstitialTriggerLevel => triggerLevel.Value;

    public int RewardDailyLimit => dailyLimit.Value;

    /// <summary>A stored list that can't be read blocks nobody.</summary>
    public IReadOnlyList<string> InterstitialBlockedCountries => blockedCountries.Value ?? [];

    /// <summary>Takes the values that hold as long as the server has said nothing.</summary>
    public void ApplyConfiguration(AdConfiguration configuration)
    {
        dailyLimit.ApplyConfiguration(configuration);
        blockedCountries.ApplyConfiguration(configuration);
    }
}
