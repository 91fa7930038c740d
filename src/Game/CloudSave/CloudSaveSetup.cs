using Cellora.Account;

namespace Cellora.CloudSave;

sealed class CloudSaveSetup : FolderSetup
{
    public override void AssembliesLoaded()
    {
        ImprintaHelper.Init();
        CommonDBHelper.AfterAssembliesLoaded();
        TaloranHelper.OnCompleteInit += static (_, _) => ReadyPemba(SyncVerdict.AfterLogin(nameof(PembaHelper)));
        ImprintaHelper.OnCompleteDataSync +=
            static (result, choice) => ReadyPemba(SyncVerdict.AfterSync(nameof(PembaHelper), result, choice));

        var resolver = new DataConflictResolver();
        GameSceneEvent.OnDidEnter += resolver.OnSceneEntered;
        ImprintaHelper.SetDataConflictResolver(resolver);
        ImprintaHelper.AddDataConverter(new PackageLevelDataConverter());
        ImprintaHelper.AddDataConverter(new QuestDataConverter());
        ImprintaHelper.AddDataConverter(new UserGameDataConverter());
        ImprintaHelper.AddDataConverter(new UserWalletDataConverter());
        TaloranHelper.SetDuplicateLoginResolver(new DuplicateLoginResolver());
    }

    /// <summary>The record of paying players waits until it is settled whose progress this device has.</summary>
    static void ReadyPemba(SyncVerdict.Winner winner)
    {
        if (winner != SyncVerdict.Winner.Nobody)
            PembaHelper.IsReady = true;
    }
}
