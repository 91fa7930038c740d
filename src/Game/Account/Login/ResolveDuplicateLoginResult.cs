namespace Cellora.Account;

enum ResolveDuplicateLoginResult
{
    /// <summary>This device keeps its account, and the social login moves to it.</summary>
    SelectClient,

    /// <summary>This device changes to the account that owns the social login.</summary>
    SelectServer,
    Error,
}
