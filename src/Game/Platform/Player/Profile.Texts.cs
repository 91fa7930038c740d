using System.Globalization;

namespace Cellora;

// What other modules note about the player.
partial class Profile
{
    static string eduUserCode = "";

    public static event Action? OnSetEduUserCode;

    public static string LastStageName
    {
        get => Preferences.GetText("STAGELOG.LastStage", "initial");
        set => Saved.Set("STAGELOG.LastStage", value);
    }

    // The campaign that brought the player here, as the attribution service tells it.

    public static string Campaign
    {
        get => Preferences.GetText("Campaign");
        set => Saved.Set("Campaign", value);
    }

    public static string AFSiteID
    {
        get => Preferences.GetText("AFSiteID");
        set => Saved.Set("AFSiteID", value);
    }

    public static string MediaSource
    {
        get => Preferences.GetText("MediaSource");
        set => Saved.Set("MediaSource", value);
    }

    public static string AFKeywords
    {
        get => Preferences.GetText("AFKeywords");
        set => Saved.Set("AFKeywords", value);
    }

    public static string IntegrityCheckKey
    {
        get => Preferences.GetText("UserStatics.ICK");
        set => Saved.Set("UserStatics.ICK", value);
    }

    /// <summary>The next report of the player's statistics is due, also when nobody can read since when.</summary>
    public static bool IsServerReportDate
    {
        get
        {
            var text = Preferences.GetText("UserStaticsReportTime");
            if (DateTime.TryParse(text, CultureInfo.InvariantCulture, out var date))
                return Clock.Now > date;
            if (text != "")
                R7NLogger.LogWarning($"Profile.IsServerReportDate DateTime Parse error{text}");
            return true;
        }
    }

    /// <summary>Schools play without store and offers.</summary>
    public static bool IsEduUser => eduUserCode != "";

    public static string EduUserCode => eduUserCode;

    /// <summary>Holds for this run.</summary>
    public static void AuthorizeEduUser(string? userCode)
    {
        if (string.IsNullOrEmpty(userCode))
        {
            R7NLogger.LogWarning("Profile.AuthorizeEduUser::Null or Empty userCode");
            return;
        }
        eduUserCode = userCode;
        OnSetEduUserCode.Raise();
    }
}
