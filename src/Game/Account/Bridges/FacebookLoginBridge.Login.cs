/*
 * Runs one login at a time and gathers the callbacks of everybody who asks meanwhile. Login either
 * finishes at once with stored Info or starts a sign-in; OnSignIn then checks the answer, AskWho
 * requests the profile or picture, and Keep stores the result in Info. Failures and successes
 * alike leave through OnCompleteWithResult, which frees the bridge for the next login. A resume of
 * the application starts a limited wait for a sign-in that has not answered.
 */
namespace Cellora.Account;

// A login has two steps: the player signs in, then the service tells who that is.
partial class FacebookLoginBridge : IApplicationEventListener
{
    const string PicturePath = "me/picture?type=normal&redirect=false";

    /// <summary>Seconds that the service has for its answer once the player is back in the game.</summary>
    const int ResumeChecks = 3;

    Action<bool>? onCompleteLogin;
    bool isProcessingLogin;
    /// <summary>
    /// False from the start of a sign-in until OnSignIn runs. The wait after a resume polls it, so
    /// that wait covers the sign-in and not the question that follows.
    /// </summary>
    bool isCompleteFacebookLoginCallback = true;
    /// <summary>
    /// Read once per sign-in, so that the request, the expected token and the follow-up question
    /// agree even if the status changes in between.
    /// </summary>
    ATTrackingAuthorizationStatus authorizingStatus;

    public int CallbackOrder => 0;

    bool IsLimited => authorizingStatus != ATTrackingAuthorizationStatus.AUTHORIZED;

    public override void Login(Action<bool> callback)
    {
        onCompleteLogin += callback; // whoever comes second hears of the login that is under way
        if (isProcessingLogin)
            return;
        isProcessingLogin = true;
        // Reading Info also looks in the credential store, so a login kept from an earlier run
        // succeeds here without asking the player, and the callback runs before Login returns.
        if (Info != null)
        {
            OnCompleteWithResult(true);
            return;
        }

        // Cleared before the sign-in starts: if the answer came during the call, clearing it
        // afterwards would hide that answer from the wait.
        isCompleteFacebookLoginCallback = false;
        authorizingStatus = ATTChecker.GetAuthorizationStatus();
        if (!TrySignIn(new() { Permissions = ["public_profile", "email"], IsLimited = IsLimited }, OnSignIn))
            OnCompleteWithResult(false);
        R7NLogger.Log($"{LogName} Users AdvertisingID :: {ATTChecker.GetIdentifierForAdvertising()}");
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationPause(bool paused)
    {
        if (!paused && isProcessingLogin)
            WaitAndHandleLoginResult().Forget();
    }

    public void OnApplicationQuit() { }

    void OnSignIn(SignInAnswer? answer)
    {
        R7NLogger.Log($"{LogName} call FacebookLoginCallback{(IsLimited ? "Without" : "With")}ATT !!");
        isCompleteFacebookLoginCallback = true;
        // After a timeout the callbacks have already heard false, so a late answer is only logged
        // and its token is not kept.
        if (!isProcessingLogin)
            R7NLogger.Log($"{LogName} FacebookLoginCallback :: has already failed by timeout");
        else if (IsLoginResultError(answer) || !AskWho(answer!))
            OnCompleteWithResult(false);
    }

    bool IsLoginResultError(SignInAnswer? answer)
    {
        var tokenKind = IsLimited ? "AuthenticationToken" : "AccessToken";
        // A null answer doesn't match the first pattern and falls through to the second case. An
        // answer that passes both is not null and has a token, which OnSignIn relies on when it
        // hands it to AskWho.
        var error = answer is { Token: null } ? $"result.{tokenKind} is NULL"
            : answer == null || !SignIn.IsSignedIn ? "User cancelled login"
            : null;
        R7NLogger.Log($"{LogName} {error ?? $"got an {tokenKind}"}");
        return error != null;
    }

    /// <returns>False when the question could not be asked.</returns>
    [Guarded(GuardFamily.Platform)]
    bool AskWho(SignInAnswer signIn)
    {
        if (IsLimited)
            SignIn.CurrentProfile(answer => OnCompleteWithResult(TakeProfile(signIn, answer)));
        else
            SignIn.Query(PicturePath, answer => OnCompleteWithResult(TakePicture(signIn, answer)));
        // Says only that the question went out; the login stays open until the answer arrives. If
        // asking throws, the guard's empty answer is false, and OnSignIn ends the login.
        return true;
    }

    bool TakeProfile(SignInAnswer signIn, SignInAnswer answer) =>
        !HasFailed(answer, "CurrentProfile") && Keep(signIn.Token, answer.Profile?.Id, answer.Profile?.Picture);

    bool TakePicture(SignInAnswer signIn, SignInAnswer answer) =>
        !HasFailed(answer, $"FB.API :: {PicturePath}")
        && DataOf(answer) is Dictionary<string, object?> data
        && Keep(signIn.Token, signIn.Profile?.Id, data.GetValueOrDefault("url") as string);

    [Guarded(GuardFamily.Platform)]
    bool Keep(string? token, string? userId, string? picture)
    {
        // Without an id nothing is stored and the login fails, whereas a missing picture is
        // accepted.
        if (userId == null)
            return false;
        R7NLogger.Log($"{LogName} FacebookLoginBridge _ UserId : {userId}");
        Info = new() { token = token, userId = userId, picture = picture };
        return true;
    }

    /// <summary>A player who comes back from the browser without having signed in may never be answered for.</summary>
    async Task WaitAndHandleLoginResult()
    {
        const string name = $"{LogName} WaitAndHandleLoginResult";
        R7NLogger.Log(name);
        // Looks before each delay: an answer during the second one ends the loop after two rounds,
        // and silence ends it after three.
        for (var check = 0; check < ResumeChecks && !isCompleteFacebookLoginCallback; check++)
            await Frames.Delay(1);
        if (!isCompleteFacebookLoginCallback)
        {
            R7NLogger.Log($"--------------------- {name} : timeout !! call fail callback");
            OnCompleteWithResult(false);
        }
        R7NLogger.Log($"{name} :: wait complete");
    }

    /// <summary>
    /// Callers that joined the same login all hear this one result, once each.
    /// </summary>
    void OnCompleteWithResult(bool result)
    {
        R7NLogger.Log($"{LogName} OnCompleteWithResult !! : {result}");
        var callback = onCompleteLogin;
        (onCompleteLogin, isProcessingLogin) = (null, false); // first, because the callback may log in again
        callback.Raise(result);
    }
}
