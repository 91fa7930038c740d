using System.Globalization;

namespace Cellora;

/// <summary>Who plays, on which device, since when and with which version.</summary>
[Guarded(GuardFamily.Platform)]
static partial class Profile
{
    const string DateForm = "yyyy-MM-dd";

    static string? vid;
    static string? oldVersion;

    static Profile() => App.Resetting += Forget;

    /// <summary>A random text, made at the first look and kept for good.</summary>
    public static string UUID
    {
        get
        {
            if (!Preferences.Has("UUID"))
                Saved.Set("UUID", $"{Guid.NewGuid()}_GUID");
            return Preferences.GetText("UUID");
        }
    }

    /// <summary>Stays the same on this device; empty when it has none.</summary>
    public static string VID => vid ??= ReadVid();

    public static string CurrentVersion => NativeInterface.GetBundleVersion();

    /// <summary>The first version that ran here.</summary>
    public static string InstallVersion
    {
        get
        {
            if (!Preferences.Has("InstallVersion"))
                Saved.Set("InstallVersion", CurrentVersion);
            return Preferences.GetText("InstallVersion");
        }
    }

    /// <summary>The version that ran here before this start.</summary>
    public static string OldVersion => oldVersion ??= Preferences.GetText("CurrentVersion", InstallVersion);

    public static bool IsVersionChanged => OldVersion != CurrentVersion;

    /// <summary>A new day begins for everybody at the same moment.</summary>
    static string Today => Clock.UtcNow.ToString(DateForm, CultureInfo.InvariantCulture);

    /// <summary>A step of the platform's start.</summary>
    public static Task Init(IProgress<float> progress)
    {
        SetUserLv(UserLv);
        _ = InstallTimeUtc; // the first look stores it, and without consent nobody else looks
        GetUserCountry().Forget(); // nothing waits for a server
        CheckCurrentVersion();
        UpdateSessionStartTime();
        UpdateExtraDailySessionTime();
        return Task.CompletedTask;
    }

    /// <summary>Tells the scenes of an update, once.</summary>
    public static void CheckCurrentVersion()
    {
        if (IsVersionChanged)
        {
            R7NLogger.Log($"Profile.OnAppVersionChanged {OldVersion} => {CurrentVersion}");
            Platform.BroadcastMessage("OnAppVersionChanged", new[] { OldVersion, CurrentVersion });
        }
        Preferences.Set("CurrentVersion", CurrentVersion);
    }

    static string ReadVid()
    {
        var id = NativeInterface.VendorIdentifier();
        if (string.IsNullOrEmpty(id))
            R7NLogger.LogWarning("Profile.VID not found");
        return id ?? "";
    }

    static void Forget()
    {
        IsEnableCheat = false;
        (vid, oldVersion, eduUserCode, Prefix) = (null, null, "", "");
        (sessionStartTime, extraDailySessionTime, isCountryDataDownloading) = (0, 0, false);
        (OnSetPrefix, OnCompleteSetUserLv, OnSetEduUserCode) = (null, null, null);
        fpsHistory.Clear();
    }
}
