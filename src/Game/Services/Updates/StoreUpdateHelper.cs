namespace Cellora.Services;

/// <summary>
/// Whether the notice in the remote settings is for this player. <see cref="StoreUpdateChecker"/> is another source of such.
/// </summary>
[Guarded(GuardFamily.Service)]
static class StoreUpdateHelper
{
    const string LastSkippedVersionKey = "last_skipped_version";

    /// <summary>The optional update that the player has put off; he isn't asked for it again.</summary>
    public static string LastSkippedVersion
    {
        get => Preferences.GetText(LastSkippedVersionKey)!;
        set => Preferences.Set(LastSkippedVersionKey, value);
    }

    public static async Task<(bool isNeeded, StoreUpdate? update)> CheckForStoreUpdateAsync(string clientValue)
    {
        var update = await CommonConfigHelper.GetConfigAsync<StoreUpdate>(StoreUpdate.Key);
        var isPutOff = update is { IsOptionalUpdate: true } && update.Version == LastSkippedVersion;
        return (update != null && !isPutOff && update.IsUpdateNeeded(clientValue), update);
    }

    /// <summary>Reads "English:Hello|German:Hallo". Pieces in no known language are passed over.</summary>
    public static Dictionary<Language, string>? ParseLocalizedText(string? rawText)
    {
        if (string.IsNullOrEmpty(rawText))
            return null;

        var languages = Enum.GetValues<Language>()
            .ToDictionary(language => language.ToString(), StringComparer.OrdinalIgnoreCase);
        var texts = new Dictionary<Language, string>();
        foreach (var piece in rawText.Split('|'))
            if (piece.Split(':', 2) is [var name, var text] && languages.TryGetValue(name.Trim(), out var language))
                texts[language] = text.Replace(@"\n", "\n", StringComparison.Ordinal);
        return texts;
    }
}
