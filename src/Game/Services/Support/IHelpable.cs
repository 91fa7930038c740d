namespace Cellora.Services;

/// <summary>A way for the player to reach our support.</summary>
interface IHelpable
{
    void Initialize();

    void ShowHelp();

    void ShowContact();

    /// <summary>A fact for whoever answers him. A later value replaces the earlier one.</summary>
    void SetCustomMetaData(string metaKey, string metaValue);
}
