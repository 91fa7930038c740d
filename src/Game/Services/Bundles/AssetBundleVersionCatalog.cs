namespace Cellora.Services;

/// <summary>The editions of each bundle, by its name. It is read from outside, so anything in it may be missing.</summary>
sealed record AssetBundleVersionCatalog
{
    public Dictionary<string, List<AssetBundleVersion?>?>? versionDict = [];

    public List<string> GetBundleNames() => versionDict?.Keys.ToList() ?? [];

    /// <summary>0 when this game can use none.</summary>
    /// <exception cref="FormatException">An edition doesn't say which games can use it.</exception>
    public int GetHighestAvailableVersion(string bundleName, bool includeTestVersion)
    {
        var game = Version.Parse(NativeInterface.GetBundleVersion());
        return (versionDict?.GetValueOrDefault(bundleName) ?? []).OfType<AssetBundleVersion>()
            .Where(edition => (includeTestVersion || !edition.isTestVersion) && OldestGame(bundleName, edition) <= game)
            .Max(edition => (int?)edition.version) ?? 0;
    }

    /// <summary>Gives the names back the slashes that they couldn't have in the cloud.</summary>
    public void OnAfterDeserialize()
    {
        foreach (var key in GetBundleNames().Where(name => name.Contains('|')))
        {
            var name = key.Replace('|', '/');
            Log.Info($"Deserialized Key converted: {key} -> {name}");
            versionDict!.Remove(key, out var editions);
            versionDict[name] = editions;
        }
    }

    static Version OldestGame(string bundleName, AssetBundleVersion edition) =>
        Version.TryParse(edition.minAppVersion, out var oldest)
            ? oldest
            : throw new FormatException($"The minAppVersion of bundle '{bundleName}' must read like 1.4.2 ({edition}).");
}
