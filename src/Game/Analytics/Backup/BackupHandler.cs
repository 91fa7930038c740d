namespace Cellora.Analytics;

/// <summary>
/// On iOS a service that is called while the game ends may crash it. Events of that moment are kept for the next start.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class BackupHandler
{
    const string ObjectsKey = "R7NPlatform_BackupLogs_Objects";

    /// <summary>The last two are left over from early versions.</summary>
    static readonly string[] keys = [ObjectsKey, "R7NPlatform_BackupLogs_Array", "R7NPlatform_BackupLogs_Dict"];
    static readonly List<LogEventBackup> backupLogs = [];
    static readonly Lock gate = new();
    static bool isApplicationQuitting;

    static BackupHandler() => App.Resetting += () =>
    {
        backupLogs.Clear();
        isApplicationQuitting = false;
    };

    public static void BindEvents() => App.QuitRequested.Add(_ => WantsToQuit());

    public static bool CanOccurCrash() => isApplicationQuitting && ApplicationUtil.IsRuntimeIOS;

    /// <summary>May be called from any thread.</summary>
    public static void BackupLogEvent(string eventName, ANALYTICS_TYPE analyticsType, EventParameters eventParameters)
    {
        var backup = new LogEventBackup();
        backup.Setup(eventName, analyticsType, eventParameters);
        lock (gate)
        {
            backupLogs.Add(backup);
            BackupAllLogEvent();
        }
    }

    /// <summary>Logs the kept events again. They are deleted first, so that one which does harm does it only once.</summary>
    public static void AfterSceneLoad()
    {
        var loadedBackupLogs = LoadBackupLogs() ?? [];
        Clear();
        foreach (var backup in loadedBackupLogs)
            backup?.Send();
    }

    public static void Clear()
    {
        Array.ForEach(keys, Preferences.Delete);
        lock (gate)
            backupLogs.Clear();
    }

    static void WantsToQuit()
    {
        R7NLogger.Log("-------- AnalyticsManager :: WantsToQuit");
        isApplicationQuitting = true;
    }

    static void BackupAllLogEvent() => Preferences.Set(ObjectsKey, Json.Write(backupLogs));

    static List<LogEventBackup?>? LoadBackupLogs()
    {
        if (!Preferences.Has(ObjectsKey))
        {
            R7NLogger.Log("BackupLogs not found");
            return null;
        }
        var json = Preferences.GetText(ObjectsKey);
        return JsonValidator.Validate(json) ? Json.Read<List<LogEventBackup?>>(json!) : null;
    }
}
