using System.Globalization;

namespace Cellora.Shop;

/// <summary>How many videos one screen has rewarded today, by the device's calendar.</summary>
sealed class DailyRewardCount(string sceneName)
{
    const int DEFAULT_ADREWARD = 9999;
    const int PLAY_ADREWARD = 9999;

    string CountKey => sceneName + "_ADREWARD_COUNT";

    string TimeKey => sceneName + "_ADREWARD_TIME";

    int Limit => sceneName == "PlayScene" ? PLAY_ADREWARD : DEFAULT_ADREWARD;

    /// <summary>Asking begins the day, if it is another than the last.</summary>
    public bool AllowsMore()
    {
        if (DateTime.TryParse(Preferences.GetText(TimeKey), CultureInfo.InvariantCulture, out var day))
        {
            if (day.Date == Clock.Now.Date)
                return Preferences.GetInt(CountKey) < Limit;
            Preferences.Set(CountKey, 0);
        }
        Saved.Set(TimeKey, Clock.Now.ToString("yyyy/MM/dd", CultureInfo.InvariantCulture));
        return true;
    }

    public void Add() => Saved.Set(CountKey, Preferences.GetInt(CountKey) + 1);
}
