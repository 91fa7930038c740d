/*
 * Wires up the cloud save once the assemblies are loaded: it starts the helpers, then registers
 * the conflict resolvers and the data converters.
 */
using Cellora.Account;

namespace Cellora.CloudSave;

sealed class CloudSaveSetup : FolderSetup
{
    public override void AssembliesLoaded()
    {
        ImprintaHelper.Init();
        CommonDBHelper.AfterAssembliesLoaded();
        PembaReadiness.AfterAssembliesLoaded();

        // The same instance serves the events and the helper, because it remembers whether the
        // title page was reached and a comparison repeated.
        var resolver = new DataConflictResolver();
        GameSceneEvent.OnDidEnter += resolver.OnSceneEntered;
        PopupEvent.OnDidLeave += resolver.OnPopupLeft;
        ImprintaHelper.OnCompleteDataSync += resolver.OnSyncEnded;
        ImprintaHelper.SetDataConflictResolver(resolver);
        ImprintaHelper.AddDataConverter(new PackageLevelDataConverter());
        ImprintaHelper.AddDataConverter(new QuestDataConverter());
        ImprintaHelper.AddDataConverter(new UserGameDataConverter());
        ImprintaHelper.AddDataConverter(new UserWalletDataConverter());
        TaloranHelper.SetDuplicateLoginResolver(new DuplicateLoginResolver());
    }
}
