namespace Cellora;

partial class Profile
{
    public static event Action? OnSetPrefix;

    /// <summary>The data variant in use as it stands behind version numbers, such as ".MASTER".</summary>
    public static string Prefix { get; private set; } = "";

    [Guarded(GuardFamily.Platform)]
    public static void SetPrefix(string prefix)
    {
        Prefix = prefix;
        OnSetPrefix?.Invoke();
    }
}
