using System.Globalization;
using System.Web;

namespace Cellora;

// Since when the game is on this device.
partial class Profile
{
    const string InstallTimeForm = "yyyy-MM-dd HH:mm:ss 'GMT'";

    /// <summary>Local time of the first look at it.</summary>
    public static DateTime InstallTime
    {
        get => TimeZoneInfo.ConvertTimeFromUtc(InstallTimeUtc, Clock.Wall.LocalTimeZone);
        set => InstallTimeUtc = TimeZoneInfo.ConvertTimeToUtc(
            DateTime.SpecifyKind(value, DateTimeKind.Unspecified), Clock.Wall.LocalTimeZone);
    }

    /// <summary>As it is stored, and as it goes into addresses.</summary>
    public static string InstallTimeStr => Escape(InstallTimeUtc);

    /// <summary>0 until the next midnight of UTC.</summary>
    public static short DaysAfterInstall => (short)(Clock.UtcNow - InstallTimeUtc.Date).Days;

    /// <summary>A time to come was stored by a clock that was ahead. It would hold up all that waits for some days of play.</summary>
    static DateTime InstallTimeUtc
    {
        get
        {
            var text = HttpUtility.UrlDecode(Preferences.GetText("InstallTime"));
            var isTime = DateTime.TryParseExact(
                text, InstallTimeForm, CultureInfo.InvariantCulture, DateTimeStyles.None, out var time);
            if (isTime && time <= Clock.UtcNow)
                return time;
            if (!isTime && text != "")
                R7NLogger.LogWarning($"Profile.InstallTime parse Error : {text}");
            return InstallTimeUtc = Clock.UtcNow;
        }
        set
        {
            Saved.Set("InstallTime", Escape(value));
            R7NLogger.Log($"Profile.InstallTime is set to {Preferences.GetText("InstallTime")}");
        }
    }

    static string Escape(DateTime utc) => HttpUtility.UrlEncode(utc.ToString(InstallTimeForm, CultureInfo.InvariantCulture));
}
