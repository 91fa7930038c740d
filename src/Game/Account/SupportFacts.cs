namespace Cellora.Account;

/// <summary>What the account learns that helps whoever answers a player's mail.</summary>
static class SupportFacts
{
    static SupportFacts() => App.Resetting += () => Found = null;

    /// <summary>The fact's name and its value.</summary>
    public static event Action<string, string>? Found;

    public static void Tell(string key, string value) => Found.Raise(key, value);
}
