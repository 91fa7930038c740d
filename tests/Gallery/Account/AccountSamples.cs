/*
 * Opens the sign-in windows and account alerts. The sync code samples build on each other:
 * SyncCodeChoice opens the choice, and the others click on from there.
 */
using Cellora.Account;

namespace Cellora.Gallery;

static class AccountSamples
{
    [Sample]
    static void SyncCodeChoice() => ISignIn.Link.Other!.SignIn(new(), static _ => { });

    [Sample]
    static void SyncCodeNew(SteppedGame game)
    {
        SyncCodeChoice();
        game.Click("Make a new code");
        SyncCodeSignIn.ShowNewCode().Forget(); // as at the end of the connection
    }

    [Sample]
    static void SyncCodeMistyped(SteppedGame game)
    {
        SyncCodeChoice();
        game.Click("Enter a code");
        // The line break is typed like the Enter key, after the code.
        game.Type("7K3M-9QZ2-4XWD-H8TB-2NCV-5RG0\n");
    }

    [Sample]
    static void ServerMaintenance() => TaloranHelper.ShowServiceUnavailableAlert().Forget();

    [Sample]
    static void AccountDeletedElsewhere() => TaloranHelper.ShowAccountDeletedAlert().Forget();
}
