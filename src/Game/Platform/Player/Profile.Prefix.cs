namespace Cellora;

// Which set of levels this player has.
partial class Profile
{
    const string INSTALL_PREFIX_KEY = "InstallPrefix";

    public static event Action? OnSetPrefix;

    /// <summary>The data variant in use as it stands behind version numbers, such as ".MASTER".</summary>
    public static string Prefix { get; private set; } = "";

    /// <summary>The variant that the first version used last.</summary>
    public static string InstallPrefix
    {
        get
        {
            if (CurrentVersion == InstallVersion)
                Saved.Set(INSTALL_PREFIX_KEY, Prefix);
            return Preferences.GetText(INSTALL_PREFIX_KEY, Prefix);
        }
    }

    public static string GetPrefix() => Prefix;

    public static void SetPrefix(string prefix)
    {
        Prefix = prefix;
        OnSetPrefix.Raise();
    }
}
