namespace Cellora.Account;

enum LoginState
{
    Connected,

    /// <summary>The player's social login belongs to another account, and one of the two is being chosen.</summary>
    DuplicateLogin,
    Disconnected,
    TryConnect,

    /// <summary>The server has refused the token. Only a new start of the game leads out of here.</summary>
    SessionExpired,
}
