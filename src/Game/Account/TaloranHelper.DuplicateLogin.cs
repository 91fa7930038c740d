/*
 * Settles which account stays on the device when its social login leads to a different one.
 * ResolveDuplicateLoginConflict puts the other account into ServerInfo and ServerAccessToken,
 * moves the state to DuplicateLogin and calls ResolveDuplicateLogin, which waits for the
 * registered resolver and asks it to choose. KeepClientAccount then links the social login to this
 * device's account, while TakeServerAccount swaps Info and AccessToken for the other pair. The
 * outcome passes through EndResolution, which keeps the reason and raises the event. Leaving
 * DuplicateLogin is up to whoever began the conflict.
 */
using System.Runtime.CompilerServices;

namespace Cellora.Account;

// The social login belongs to another account than this device's. The resolver chooses one of the two.
partial class TaloranHelper
{
    const string ResolveLog = "TaloranHelper :: ResolveDuplicateLogin";
    const string LeftAccountsKey = "TALORAN_LEFT_ACCOUNTS";

    static IDuplicateLoginResolver? duplicateLoginResolver;

    /// <summary>Whether it worked, and what was chosen.</summary>
    public static event Action<bool, ResolveDuplicateLoginResult>? OnCompleteResolveDuplicateLogin;

    public static string? OnCompleteResolveDuplicateLoginFailReason { get; private set; }

    /// <summary>The other account.</summary>
    public static LoginInfo? ServerInfo { get; set; }

    public static string? ServerAccessToken { get; set; }

    /// <summary>
    /// Those that this device has changed from, until the ranking has heard of it: their ids, with the tokens that prove them
    /// the player's.
    /// </summary>
    public static Dictionary<string, string> LeftAccounts
    {
        // With nothing stored this is a new, empty dictionary, so an entry added to it is lost
        // unless the whole goes back through the setter.
        get => CredentialStore.Get<Dictionary<string, string>>(LeftAccountsKey) ?? [];
        set => CredentialStore.Set(LeftAccountsKey, value);
    }

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterAssembliesLoaded)]
    public static void SetDuplicateLoginResolver(IDuplicateLoginResolver? resolver)
    {
        Assertion.Check(resolver != null, "TaloranHelper.SetDuplicateLoginResolver resolver is null");
        // The lowest ExecuteOrder wins, and at a tie the earlier one stays: after 10, a 5 takes
        // over, but a second 5 does not. A null resolver compares as false and so can't displace
        // one that is there.
        if (duplicateLoginResolver == null || resolver?.ExecuteOrder < duplicateLoginResolver.ExecuteOrder)
            duplicateLoginResolver = resolver;
    }

    [Guarded(GuardFamily.Platform)]
    public static async Task<bool> WaitUntilReadyToResolveDuplicateLogin()
    {
        const string name = "Taloran :: WaitUntilReadyToResolveDuplicateLogin";
        R7NLogger.Log(name);
        if (duplicateLoginResolver is not { } resolver)
            return false;
        // The resolver's own startup is waited out first, so PatientWait begins only once it can
        // become ready.
        if (resolver.IsStartingUp)
            await Frames.Until(() => !resolver.IsStartingUp);
        return await PatientWait.Until(() => resolver.IsReadyToResolve, name, "Taloran :: WaitUnitlReadyToResolve");
    }

    [Guarded(GuardFamily.Platform)]
    public static async Task<bool> ResolveDuplicateLogin(
        LoginBridge.TYPE bridgeType,
        string? clientUserId, string? clientAccessToken, string? serverUserId, string? serverAccessToken)
    {
        if (duplicateLoginResolver is not { } resolver)
        {
            Assertion.Check(false, $"{ResolveLog} : duplicateLoginResolver is null");
            return FailResolution("ResolveDuplicateLogin duplicateLoginResolver is null");
        }
        if (!await WaitUntilReadyToResolveDuplicateLogin())
            return FailResolution("ResolveDuplicateLogin is not ready");

        // A missing value reaches the resolver as an empty string, never as null.
        var choice = await resolver.Execute(
            Given(clientUserId), Given(clientAccessToken), Given(serverUserId), Given(serverAccessToken));
        switch (choice)
        {
            case ResolveDuplicateLoginResult.SelectClient:
                // The type counts only for this choice. Both flows that lead here have found a
                // bridge for it beforehand, hence the exclamation mark.
                return await KeepClientAccount(resolver, GetLoginBridge(bridgeType)!);
            case ResolveDuplicateLoginResult.SelectServer:
                // The event comes after TakeServerAccount has kept or undone the swap, so
                // listeners find the final account.
                return EndResolution(await TakeServerAccount(resolver), choice);
            default:
                R7NLogger.Log($"{ResolveLog} : fail resolve (select) : {choice}");
                var succeeded = await resolver.ProcessAfterResolve(choice);
                return EndResolution(
                    succeeded, ResolveDuplicateLoginResult.Error, $"ResolveDuplicateLogin fail resolve (select) : {choice}");
        }
    }

    /// <summary>Leaves the state to the caller, which has a flow of its own to end.</summary>
    static Task<bool> ResolveDuplicateLoginConflict(LoginInfo linked, string? accessToken, LoginBridge.TYPE type)
    {
        (ServerInfo, ServerAccessToken) = (linked, accessToken);
        // This state holds WaitReady back until the caller moves on. The pair above has to be set
        // by now, because both choices read it instead of the arguments.
        MoveTo(LoginState.DuplicateLogin);
        return ResolveDuplicateLogin(type, UserId, AccessToken, linked.userId, accessToken);
    }

    /// <summary>
    /// Info and AccessToken stay as they are. The other account's id goes along as the previous
    /// owner, and the resolver does its part only once the link has succeeded.
    /// </summary>
    static async Task<bool> KeepClientAccount(IDuplicateLoginResolver resolver, LoginBridge bridge)
    {
        const ResolveDuplicateLoginResult choice = ResolveDuplicateLoginResult.SelectClient;
        R7NLogger.Log($"{ResolveLog} : select client");
        R7NLogger.Log($"{ResolveLog} : linkSocialParam : {bridge.Type} / {bridge.UniqueId} / {ServerInfo!.userId}");
        var link = await LinkSocialId(bridge, ServerInfo.userId);
        LogResponse($"{ResolveLog} : linkSocialResponse", link.Data);
        return link.HasError()
            ? FailResolution($"ResolveDuplicateLogin LinkSocialId fail. {link}")
            : EndResolution(await resolver.ProcessAfterResolve(choice), choice);
    }

    /// <summary>
    /// If the data don't follow, the device goes back: it would upload its own progress into the other account.
    /// </summary>
    static async Task<bool> TakeServerAccount(IDuplicateLoginResolver resolver)
    {
        R7NLogger.Log($"{ResolveLog} : select server");
        var own = (Info, AccessToken);
        // Stays false if ProcessAfterResolve throws, so that an exception also brings the own
        // account back.
        var hasFollowed = false;
        (Info, AccessToken) = (ServerInfo, ServerAccessToken);
        try
        {
            return hasFollowed = await resolver.ProcessAfterResolve(ResolveDuplicateLoginResult.SelectServer);
        }
        finally
        {
            // With own account A and other account B, success leaves B in place and A among
            // LeftAccounts. A false answer or an exception puts A back and remembers nothing.
            if (hasFollowed)
                RememberLeaving(own);
            else
                (Info, AccessToken) = own;
        }
    }

    [Guarded(GuardFamily.Platform)]
    static void RememberLeaving((LoginInfo? Info, string? Token) account)
    {
        // An account without info or token is left out, as its entry could prove nothing. An id
        // that is already there gets the newer token.
        if (account is ({ } info, { } token))
            LeftAccounts = new(LeftAccounts) { [info.userId] = token };
    }

    /// <summary>
    /// The compiler fills in the name from the argument's text, such as clientUserId, for the
    /// assertion's message.
    /// </summary>
    static string Given(string? value, [CallerArgumentExpression(nameof(value))] string name = "")
    {
        Assertion.Check(value != null, $"TaloranHelper.ResolveDuplicateLogin {name} is null");
        return value ?? "";
    }

    static bool FailResolution(string reason) => EndResolution(false, ResolveDuplicateLoginResult.Error, reason);

    static bool EndResolution(bool succeeded, ResolveDuplicateLoginResult choice, string? failReason = null)
    {
        // Set before the event, so that its listeners can read it. A success passes null and
        // thereby clears the reason of an earlier failure.
        OnCompleteResolveDuplicateLoginFailReason = failReason;
        OnCompleteResolveDuplicateLogin.Raise(succeeded, choice);
        return succeeded;
    }
}
