namespace Cellora.Account;

/// <summary>One way to sign in, which tells the account service that two devices belong to the same player.</summary>
abstract class LoginBridge
{
    /// <summary>Stored by number, and sent by name.</summary>
    public enum TYPE { NONE, FACEBOOK, APPLE, GOOGLE }

    public abstract string BridgeName { get; protected set; }

    /// <summary>Its service has started.</summary>
    public abstract bool IsReady { get; }

    public abstract bool IsCurrentPlatformSupported { get; }

    public abstract TYPE Type { get; }

    /// <summary>The last login failed because the player has left it. They need no telling.</summary>
    public bool IsCancelled { get; private set; }

    /// <summary>Who has signed in.</summary>
    public abstract string? UniqueId { get; }

    /// <summary>The secret by which the server sees that <see cref="UniqueId"/> is not just claimed.</summary>
    public virtual string? Proof => null;

    /// <summary>Calls back exactly once, whatever happens: callers wait without a limit.</summary>
    public abstract void Login(Action<bool> callback);

    public abstract void Logout();

    /// <summary>Forgets who has signed in, without telling its service.</summary>
    public abstract void Reset();

    public virtual string GetDisplayName() => "Unknown";

    /// <summary>Calls back once, with the friends' ids.</summary>
    public virtual void GetFriends(Action<List<string>>? callback) => callback?.Invoke([]);

    public virtual string GetAccessToken() => "";

    public void SetCustomBridgeName(string name) => BridgeName = name;

    protected static ISignIn SignIn =>
        ISignIn.Link.Other ?? throw new InvalidOperationException("There is no service to sign in at.");

    /// <returns>False when no answer will come.</returns>
    [Guarded(GuardFamily.Platform)]
    protected bool TrySignIn(SignInRequest request, Action<SignInAnswer?> answer)
    {
        IsCancelled = false;
        SignIn.SignIn(request, given =>
        {
            IsCancelled = given == null;
            answer(given);
        });
        return true;
    }
}
