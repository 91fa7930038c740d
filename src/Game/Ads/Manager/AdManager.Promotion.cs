using System.Text.Json;
using Cellora.Services;

namespace Cellora.Ads;

// The settings that a server may change without a new version of the game.
partial class AdManager
{
    public const string RemotePromotionKey = "promotion";

    readonly PromotionSettings promotionSettings = new(() => Config, NativeInterface.GetCurrentLocaleID);

    /// <summary>No interstitial is shown by rules that the server may be about to change.</summary>
    bool isInterstitialRcPending = true;

    /// <summary>So many levels are cleared before the game lets interstitials come.</summary>
    public int InterstitialTriggerLevel => promotionSettings.InterstitialTriggerLevel;

    public int RewardDailyLimit => promotionSettings.RewardDailyLimit;

    public IReadOnlyList<string> InterstitialBlockedCountries => promotionSettings.InterstitialBlockedCountries;

    /// <summary>A text that can't be read changes nothing.</summary>
    public void GetRemotePromotion(string? promotionJson)
    {
        if (string.IsNullOrEmpty(promotionJson))
            RemotePromotion.Log("Remote Promotion JSON is empty");
        else if (JsonValidator.Validate(promotionJson) && ReadPromotion(promotionJson) is { } promotion)
        {
            RemotePromotion.Log($"Deserialized Remote Promotion from Remote Config: {promotion}");
            ApplyRemotePromotion(promotion);
        }
    }

    public bool ApplyRemotePromotion(RemotePromotion remotePromotion) =>
        promotionSettings.RemotePromotionApplyHandlers.All(apply => apply(remotePromotion));

    static RemotePromotion? ReadPromotion(string json)
    {
        try
        {
            return Json.Read<RemotePromotion>(json);
        }
        catch (JsonException failure)
        {
            Assertion.Check(false, $"{TAG} :: GetRemotePromotion :: Promotion Setting ::  Exception : {failure.Message}");
            return null;
        }
    }

    async Task WillChangeMediationAsync()
    {
        GetRemotePromotion(await FetchPromotion());
        SyncInterstitialInstanceWithBlockedCountries();
        isInterstitialRcPending = false;
    }

    /// <summary>Without an answer from the server the default value serves.</summary>
    static async Task<string?> FetchPromotion()
    {
        var remote = R7QXRemoteConfig.GetInstance;
        if (remote.GetValue(RemotePromotionKey).Source != ValueSource.RemoteValue)
            await remote.FetchAndActivateAsync(TimeSpan.Zero);
        return remote.GetValue(RemotePromotionKey).StringValue;
    }
}
