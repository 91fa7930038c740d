namespace Cellora.Account;

/// <summary>
/// Chooses between this device's account and the one that owns the social login. That is for whoever has data to lose.
/// </summary>
interface IDuplicateLoginResolver
{
    /// <summary>Of several resolvers the one with the smallest number is asked.</summary>
    int ExecuteOrder { get; }

    bool IsReadyToResolve { get; }

    /// <summary>
    /// True until the place where the player can be asked has been shown for the first time. The resolver's time to get ready
    /// runs only from then on, so a slow start of the game costs nobody their social login.
    /// </summary>
    bool IsStartingUp => false;

    Task<ResolveDuplicateLoginResult> Execute(
        string clientUserId, string clientAccessToken, string serverUserId, string serverAccessToken);

    /// <summary>
    /// Follows when the account has done what was chosen. False after <see cref="ResolveDuplicateLoginResult.SelectServer"/>
    /// takes the device back to its own account, so the resolver's data must then be as they were.
    /// </summary>
    Task<bool> ProcessAfterResolve(ResolveDuplicateLoginResult result);
}
