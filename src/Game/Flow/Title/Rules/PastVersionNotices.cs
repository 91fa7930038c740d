using Cellora.Settings;

namespace Cellora.Flow;

/// <summary>
/// What players of an earlier version are told once. Each notice is off until its setting in the
/// <see cref="Configuration"/> is given.
/// </summary>
[Guarded]
static class PastVersionNotices
{
    /// <summary>True when the cloud save has moved since the earlier versions.</summary>
    public const string DataSyncSetting = "DataSyncNotice";

    /// <summary>Part of the version that has cut the players' connections to the cloud save.</summary>
    public const string ReconnectSetting = "ReconnectNoticeVersion";

    /// <summary>The last version with a multiplayer mode.</summary>
    public const string MultiplayEndSetting = "LastMultiplayVersion";

    const string DataSyncKey = "FIREBASE_IMMIGRATION";
    const string MultiplayEndKey = "IsEverNoticedMultiplayEnd";

    public static void ShowDataSyncNotice()
    {
        if (Configuration.Get(DataSyncSetting, false) && Preferences.GetText(DataSyncKey) == "")
            PopupManager.Queue(DataSyncNoticePopupHandler.PopupName, null, static _ => MarkDataSyncKnown());
    }

    public static void MarkDataSyncKnown() => Saved.Set(DataSyncKey, "1");

    public static void ShowReconnectNotice()
    {
        var version = Configuration.Get(ReconnectSetting, "");
        var key = "NOTICE_" + version.Replace(".", "");
        if (version == "" || !Profile.CurrentVersion.Contains(version) || Preferences.Has(key))
            return;
        Saved.Set(key, 0);
        if (PlatformContext.Instance is { IsFirstRun: false })
            PopupManager.Queue(DataSyncFailPopupHandler.PopupName, SYNC_MESSAGE.RECONNECT);
    }

    /// <summary>Whoever has known no other version than this one misses nothing.</summary>
    public static void ShowMultiPlayEndNoticePopup()
    {
        var last = Configuration.Get(MultiplayEndSetting, "");
        if (last == "" || last == Profile.CurrentVersion || DataContainer.Data.userdata.record.isFirstVersion
            || Preferences.GetText(MultiplayEndKey) == "True")
            return;
        PopupManager.Queue("InstantMessagePopup", " For Better User Experience,\nMultiplayer Mode\nNo longer Available Now.");
        Preferences.Set(MultiplayEndKey, "True");
    }
}
