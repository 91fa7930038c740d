namespace Cellora.Account;

/// <summary>
/// Names the preferences that are true of one server only, such as being connected there. The server that a player had first
/// keeps the plain names, which all once had.
/// </summary>
static class ServerKeys
{
    const string FirstServerKey = "ONLINE_STATE_SERVER";

    public static string Of(string key)
    {
        var server = CredentialStore.FileName;
        if (!Preferences.Has(FirstServerKey))
            Preferences.Set(FirstServerKey, server);
        return Preferences.GetText(FirstServerKey) == server ? key : $"{key}@{server}";
    }
}
