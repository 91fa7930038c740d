namespace Cellora.Account;

/// <summary>The environments' names in the configuration and in stored keys.</summary>
static class EnvironmentsString
{
    static readonly string[] names = ["staging", "production", "dev"]; // in the order of R7QXEnvironment

    public static string From(R7QXEnvironment env) => names.ElementAtOrDefault((int)env) ?? "";

    /// <summary>An unknown name never leads to the players' real data.</summary>
    public static R7QXEnvironment ToEnv(string? text) => (R7QXEnvironment)Math.Max(Array.IndexOf(names, text), 0);
}
