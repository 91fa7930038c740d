using Cellora.Net;

namespace Cellora.Account;

/// <summary>The sign-in of a desktop: the game makes a sync code, or takes the one from the player's other device.</summary>
sealed class SyncCodeSignIn : ISignIn
{
    /// <summary>The bridge behind the "Sync code" button. Every device must use the same one to find the same account.</summary>
    public const LoginBridge.TYPE LoginType = LoginBridge.TYPE.GOOGLE;

    const string Key = "SYNC_CODE";
    const string Title = "Sync code";
    const string Cancel = "Cancel";

    /// <summary>Room for whatever gets pasted along with a code.</summary>
    const int LongestInput = 64;

    /// <summary>So the player knows it.</summary>
    bool isCodeTyped;

    public bool IsReady => true;

    public bool IsSignedIn => Code != null;

    public string? Proof => Code;

    public string? ProvenId => Code is { } code ? SyncCode.SocialIdOf(code) : null;

    [Guarded(GuardFamily.Platform)]
    static string? Code => CredentialStore.Get<string>(Key);

    /// <summary>Lets a connected player look the code up again, for one more device.</summary>
    public static Task ShowCode() => Code is { } code ? Show(code) : Task.CompletedTask;

    /// <summary>
    /// For the end of a connection that worked. Before, the code would lead nowhere: the player may type it into the other game while
    /// they see it here.
    /// </summary>
    public static Task ShowNewCode() => ISignIn.Link.Other is SyncCodeSignIn { isCodeTyped: true } ? Task.CompletedTask : ShowCode();

    /// <summary>A code that led nowhere is dropped, or the player would never be asked for another.</summary>
    public static void ForgetAfterFailure(LoginResult result, LoginBridge.TYPE type)
    {
        if (!result.IsSuccess() && !TaloranHelper.IsSocialLoggedIn && ISignIn.Link.Other is SyncCodeSignIn)
            TaloranHelper.GetLoginBridge(type)?.Logout();
    }

    public void SignIn(SignInRequest request, Action<SignInAnswer?> answer)
    {
        Answer().Forget();

        async Task Answer() => answer(await GetCode(request) switch
        {
            null => null,
            "" => new() { Error = "the code can't be kept" },
            var code => new() { Token = code, Profile = ProfileOf(code) },
        });
    }

    public void SignOut(bool revokesAccess) => CredentialStore.Delete(Key);

    /// <summary>A code has no picture and no friends.</summary>
    public void Query(string path, Action<SignInAnswer> answer) => answer(new() { Text = """{"data":{}}""" });

    public void CurrentProfile(Action<SignInAnswer> answer) =>
        answer(Code is { } code ? new() { Profile = ProfileOf(code) } : new() { Error = "nobody has signed in" });

    static SignInProfile ProfileOf(string code) => new(SyncCode.SocialIdOf(code));

    /// <returns>Nothing when the player has left, and the empty text when the disk takes no code.</returns>
    async Task<string?> GetCode(SignInRequest request) =>
        request.MayReuse && Code is { } known ? known : await Ask(); // a game that was killed may have kept one

    [Guarded(GuardFamily.Platform, Failure = "")]
    static string Keep(string code)
    {
        CredentialStore.Set(Key, code);
        return code;
    }

    async Task<string?> Ask()
    {
        var text = Addresses.IsServerBuiltIn
            ? "The server is built into this game, so its codes lead to no other copy of Cellora.\n\nOn this computer only: it is no backup."
            : "Copies of Cellora with the same sync code share their progress. Make a code here, or enter the one from your other copy.";
        var answer = await Alerts.Show(Title, text, "Make a new code", "Enter a code", Cancel);
        isCodeTyped = answer == 1;
        return answer switch
        {
            0 => Keep(SyncCode.Make()),
            1 => await AskForCode(),
            _ => null,
        };
    }

    static async Task<string?> AskForCode()
    {
        var (text, typed) = ("Type or paste your sync code.", (string?)"");
        while ((typed = await Alerts.AskText(Title, text, new(SyncCode.Hint, LongestInput, typed!), "Connect", Cancel)) != null)
        {
            if (SyncCode.Read(typed) is not { } code)
                text = "That is not a sync code. Please check each letter.";
            else if (await IsUnknown(code))
                text = "This server doesn't know that code. Please check that both copies use the same server.";
            else
                return Keep(code);
        }
        return null;
    }

    /// <summary>It would become a new code, and the player would believe that it has brought the other game's progress.</summary>
    static async Task<bool> IsUnknown(string code) =>
        await TaloranBackend.GetSocialId(TaloranHelper.AccessToken, new(LoginType.ToString(), SyncCode.SocialIdOf(code), code))
            is { Data.result: "not found" };

    static async Task Show(string code)
    {
        var use = Addresses.IsServerBuiltIn
            ? "Write it down: with it you can connect this game again. Other copies of Cellora don't know it."
            : "Enter it in your other copy of Cellora, under Settings, Connect.\n\n"
                + "Write it down and keep it to yourself: whoever has it can play as you.";
        var text = $"{SyncCode.InGroups(code)}\n\n{use}";
        if (await Alerts.Show("Your sync code", text, "Copy", "OK") == 0)
            Device.Clipboard = SyncCode.InGroups(code);
    }
}
