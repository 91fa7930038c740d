namespace Cellora.Account;

/// <summary>
/// What the login bridges need of the service at which players sign in. Each answer comes once, on the main thread.
/// </summary>
interface ISignIn
{
    static readonly Link<ISignIn> Link = new();

    bool IsReady { get; }

    bool IsSignedIn { get; }

    /// <summary>What shows our server that this player has signed in. Nothing while nobody has.</summary>
    string? Proof { get; }

    /// <summary>Whom <see cref="Proof"/> is about, where it tells that by itself.</summary>
    string? ProvenId => null;

    /// <param name="answer">Gets nothing when the player has left the sign-in.</param>
    void SignIn(SignInRequest request, Action<SignInAnswer?> answer);

    void SignOut(bool revokesAccess);

    /// <summary>Asks the service's web interface about the player. The answer has a text.</summary>
    void Query(string path, Action<SignInAnswer> answer);

    /// <summary>All that a limited sign-in may ask. The answer has a profile, and a text that lists the friends.</summary>
    void CurrentProfile(Action<SignInAnswer> answer);
}
