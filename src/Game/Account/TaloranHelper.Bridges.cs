namespace Cellora.Account;

// The ways to sign in, and what is asked of the one in use.
partial class TaloranHelper
{
    /// <summary>Seconds that a bridge's service gets to start, before the game goes on without telling it of a logout.</summary>
    const float BridgePatience = 15;

    static readonly Dictionary<LoginBridge.TYPE, LoginBridge> loginBridges = [];

    /// <summary>A second one of its kind is an error, and the first stays.</summary>
    [Guarded(GuardFamily.Platform)]
    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterAssembliesLoaded)]
    public static void AddLoginBridge(LoginBridge? loginBridge)
    {
        Assertion.Check(loginBridge != null, "TaloranHelper.AddLoginBridge loginBridge is null");
        if (loginBridge != null)
            loginBridges.Add(loginBridge.Type, loginBridge);
    }

    public static LoginBridge? GetLoginBridge(LoginBridge.TYPE type) =>
        type == LoginBridge.TYPE.NONE ? null : loginBridges.GetValueOrDefault(type);

    [Guarded(GuardFamily.Platform)]
    public static bool IsCurrentPlatformSupported(LoginBridge.TYPE type) =>
        GetLoginBridge(type) is { IsCurrentPlatformSupported: true };

    /// <summary>On this device only: the same sign-in finds the same account again.</summary>
    /// <returns>False when there was no bridge to sign out of.</returns>
    [Guarded(GuardFamily.Platform)]
    public static async Task<bool> SocialLogout()
    {
        R7NLogger.Log("TaloranHelper :: SocialLogout");
        var bridge = GetLoginBridge(LoggedInType);
        if (bridge != null)
        {
            await LogOutOf(bridge);
            R7NLogger.Log("TaloranHelper :: success SocialLogout .. ?");
        }
        LoggedInType = LoginBridge.TYPE.NONE;
        OnCompleteSocialLogout.Raise();
        return bridge != null;
    }

    /// <summary>Also takes the link off the server, so that the sign-in no longer leads to this account.</summary>
    [Guarded(GuardFamily.Platform)]
    public static async Task<bool> DisconnectSocialLogin()
    {
        R7NLogger.Log("TaloranHelper :: DisconnectSocialLogin");
        if (!IsReady)
        {
            R7NLogger.Log("TaloranHelper :: fail DisconnectSocialLogin : IsReady is false");
            return false;
        }

        var bridge = GetLoginBridge(LoggedInType)
            ?? throw new InvalidOperationException($"No bridge to disconnect for {LoggedInType}.");
        var unlink = await TaloranBackend.UnlinkSocialId(AccessToken, new(bridge.Type.ToString(), bridge.UniqueId));
        if (unlink.HasError())
        {
            R7NLogger.Log($"TaloranHelper::DisconnectSocialLogin fail. reason : {unlink}");
            return false;
        }

        R7NLogger.Log($"TaloranHelper::Logout {LoggedInType}");
        bridge.Logout();
        LoggedInType = LoginBridge.TYPE.NONE;
        return true;
    }

    /// <summary>The social ids of the player's friends; none without a social login, and nothing after a failure.</summary>
    [Guarded(GuardFamily.Platform)]
    public static async Task<List<string>?> GetFriends()
    {
        if (GetLoginBridge(LoggedInType) is not { } bridge)
            return [];
        var friends = new TaskCompletionSource<List<string>>();
        bridge.GetFriends(found => friends.TrySetResult(found));
        return await friends.Task;
    }

    static async Task LogOutOf(LoginBridge bridge)
    {
        var limit = Clock.UnscaledTime + BridgePatience;
        if (!bridge.IsReady)
            await Frames.Until(() => bridge.IsReady || Clock.UnscaledTime >= limit);
        if (bridge.IsReady)
            bridge.Logout();
        else
            bridge.Reset();
    }
}
