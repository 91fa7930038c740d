/*
 * Sets PembaHelper.IsReady as soon as a login or a data sync names a winner. AfterAssembliesLoaded
 * has to run before the first login completes, or that event is missed. Where cloud save is
 * allowed, the login names nobody and the sync decides; a sync without success leaves the flag as
 * it was.
 */
using Cellora.Account;

namespace Cellora.CloudSave;

/// <summary>Lets the record of paying players begin once it is settled whose progress this device has.</summary>
static class PembaReadiness
{
    const string LogName = nameof(PembaHelper);

    public static void AfterAssembliesLoaded()
    {
        R7NLogger.Log($"{LogName} :: AfterAssembliesLoaded");
        TaloranHelper.OnCompleteInit += OnCompleteInitTaloran;
        ImprintaHelper.OnCompleteDataSync += OnCompleteDataSync;
    }

    static void OnCompleteInitTaloran(LoginResult result, LoginBridge.TYPE type)
    {
        R7NLogger.Log($"{LogName} :: OnCompleteInitTaloran");
        if (SyncVerdict.AfterLogin(LogName) != SyncVerdict.Winner.Nobody)
            PembaHelper.IsReady = true;
    }

    static void OnCompleteDataSync(SyncResult result, ResolveDataConflictResult choice)
    {
        R7NLogger.Log($"{LogName} :: OnCompleteDataSync");
        if (SyncVerdict.AfterSync(LogName, result, choice) != SyncVerdict.Winner.Nobody)
            PembaHelper.IsReady = true;
    }
}
