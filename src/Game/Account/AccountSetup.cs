namespace Cellora.Account;

sealed class AccountSetup : FolderSetup
{
    public override void Register() => TaloranHelper.CheckAccountDeletion();

    public override void AssembliesLoaded()
    {
        TaloranHelper.OnCompleteInit += TaloranHelper.SetUserPropertyWhenCompleteInit;
        TaloranHelper.OnCompleteSocialLogin += TaloranHelper.SetUserPropertyWhenCompleteInit;
    }

    public override void BeforeFirstScene() => TaloranHelper.Init();
}
