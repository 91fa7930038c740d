/*
 * Limits video rewards by time stamps and the stock of hints. SetVideoAdsInfo stamps a reward,
 * Allows checks before the next one, and ResetRewardLimit lifts the pause and clears an hour that
 * has run out.
 */
using System.Globalization;
using Cellora.Store;

namespace Cellora.Play;

/// <summary>How often the play page rewards a video, besides the limits of the ads themselves.</summary>
static class VideoRewardLimit
{
    const string CountKey = "PLAYSCENE_VIDEO_COUNT";
    const int EnoughHints = 3;

    // Stored as they are, each in its own spelling.
    const string NoReward = "NONE";
    const string NoWindow = "None";

    static readonly TimeSpan pause = TimeSpan.FromMinutes(4);
    static readonly TimeSpan window = TimeSpan.FromHours(1);

    /// <summary>
    /// STORE goes by stock: 2 hints allow a video, 3 do not. Other types wait four minutes from
    /// their last reward.
    /// </summary>
    public static bool Allows(VIDEO_REWARD_TYPE type) => type == VIDEO_REWARD_TYPE.STORE
        ? Wallet.GetItemCount(ItemIds.Hint) < EnoughHints
        : !Lasts(RewardKey(type), pause);

    public static void SetVideoAdsInfo(VIDEO_REWARD_TYPE type)
    {
        var now = Clock.Now.ToString(CultureInfo.InvariantCulture);
        Preferences.Set(RewardKey(type), now);
        // Only the first reward opens the window; later ones leave its start alone, or it would
        // never run out under steady use.
        if (Preferences.GetText(WindowKey(type), NoWindow) == NoWindow)
            Preferences.Set(WindowKey(type), now);
        Saved.Set(CountKey, Preferences.GetInt(CountKey) + 1);
    }

    /// <summary>The pause holds only within a level.</summary>
    public static void ResetRewardLimit()
    {
        const VIDEO_REWARD_TYPE type = VIDEO_REWARD_TYPE.PLAY;
        // This is no date, so Lasts fails to parse it and answers false, which ends the pause.
        Preferences.Set(RewardKey(type), NoReward);
        // A window opened at 10:00 survives a reset at 10:40, but one at 11:10 clears it and the
        // count.
        if (!Lasts(WindowKey(type), window))
        {
            Preferences.Set(WindowKey(type), NoWindow);
            Preferences.Set(CountKey, 0);
        }
    }

    static string RewardKey(VIDEO_REWARD_TYPE type) => $"{type}_VIDEOAD_REWARD_TIME";

    /// <summary>
    /// For PLAY this gives PLAY_VIDEOAD_REWARD_TIME_G.
    /// </summary>
    static string WindowKey(VIDEO_REWARD_TYPE type) => RewardKey(type) + "_G";

    static bool Lasts(string key, TimeSpan span) =>
        DateTime.TryParse(Preferences.GetText(key), CultureInfo.InvariantCulture, out var stamp)
        && StoredPause.LastsSince(stamp, Clock.Now, span);
}
