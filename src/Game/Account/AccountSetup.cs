/*
 * Wires the account module into the game's start-up hooks: account deletion is checked on
 * registration, then the listeners, the sync-code sign-in and both login bridges are attached, and
 * only the hook before the first scene calls TaloranHelper.Init.
 */
namespace Cellora.Account;

sealed class AccountSetup : FolderSetup
{
    public override void Register() => TaloranHelper.CheckAccountDeletion();

    public override void AssembliesLoaded()
    {
        TaloranHelper.OnCompleteInit += TaloranHelper.SetUserPropertyWhenCompleteInit;
        TaloranHelper.OnCompleteSocialLogin += TaloranHelper.SetUserPropertyWhenCompleteInit;
        TaloranHelper.OnCompleteSocialLogin += PembaHelper.OnCompleteTaloranSocialLogin;
        TaloranHelper.OnCompleteSocialLogin += SyncCodeSignIn.ForgetAfterFailure;
        ISignIn.Link.Connect(new SyncCodeSignIn());
        TaloranHelper.AddLoginBridge(new FacebookLoginBridge());
        TaloranHelper.AddLoginBridge(new GoogleLoginBridge());
    }

    public override void BeforeFirstScene() => TaloranHelper.Init();
}
