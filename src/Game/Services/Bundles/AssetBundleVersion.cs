namespace Cellora.Services;

/// <summary>One edition of a bundle. Of two, the greater has the higher number.</summary>
sealed record AssetBundleVersion
{
    public int version;

    /// <summary>The oldest game that can use it, such as "1.4" or "1.4.2".</summary>
    public string? minAppVersion;
    public bool isTestVersion;

    public AssetBundleVersion() { }

    /// <summary>A new edition goes to the testers first.</summary>
    public AssetBundleVersion(int version, string minAppVersion) =>
        (this.version, this.minAppVersion, isTestVersion) = (version, minAppVersion, true);

    public static bool operator <(AssetBundleVersion a, AssetBundleVersion b) => a.version < b.version;

    public static bool operator >(AssetBundleVersion a, AssetBundleVersion b) => a.version > b.version;

    public static bool operator <=(AssetBundleVersion a, AssetBundleVersion b) => a.version <= b.version;

    public static bool operator >=(AssetBundleVersion a, AssetBundleVersion b) => a.version >= b.version;

    public override string ToString() =>
        FormattableString.Invariant($"Version: {version}, MinAppVer: {minAppVersion}, isTestVer: {isTestVersion}");
}
