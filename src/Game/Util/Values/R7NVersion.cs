using System.Globalization;

namespace Cellora;

/// <summary>
/// A version known by its text, by its build number in the store, or by both. Build numbers decide where both versions have one.
/// </summary>
readonly struct R7NVersion : IComparable<R7NVersion>, IEquatable<R7NVersion>
{
    public readonly SemanticVersion? semanticVersion;
    public readonly int? versionCode;

    public R7NVersion(string? versionString, int? versionCode = null)
    {
        if (versionString == null && versionCode == null)
            throw new ArgumentNullException(nameof(versionString), "Both cannot be null!");
        semanticVersion = versionString == null ? null : new SemanticVersion(versionString);
        this.versionCode = versionCode;
    }

    public R7NVersion(int versionCode) : this(null, versionCode) { }

    // A text and a build number say nothing about each other, and an empty version says nothing at all: neither is the older one.

    public static bool operator ==(R7NVersion left, R7NVersion right) => left.IsComparableTo(right) && left.CompareTo(right) == 0;

    public static bool operator !=(R7NVersion left, R7NVersion right) => !(left == right);

    public static bool operator <(R7NVersion left, R7NVersion right) => left.IsComparableTo(right) && left.CompareTo(right) < 0;

    public static bool operator >(R7NVersion left, R7NVersion right) => left.IsComparableTo(right) && left.CompareTo(right) > 0;

    public static bool operator <=(R7NVersion left, R7NVersion right) => left.IsComparableTo(right) && left.CompareTo(right) <= 0;

    public static bool operator >=(R7NVersion left, R7NVersion right) => left.IsComparableTo(right) && left.CompareTo(right) >= 0;

    public bool HasSemanticVersion() => semanticVersion != null;

    public bool HasVersionCode() => versionCode != null;

    /// <summary>Ask before <see cref="CompareTo"/>, which has no answer for versions that share nothing.</summary>
    public bool IsComparableTo(R7NVersion other) =>
        Equals(other) || HasSemanticVersion() && other.HasSemanticVersion() || HasVersionCode() && other.HasVersionCode();

    /// <summary>An empty version, which no constructor makes, is sorted as equal to any other.</summary>
    [Guarded(GuardFamily.Utility)]
    public int CompareTo(R7NVersion other)
    {
        if (!IsComparableTo(other) && !Equals(default) && !other.Equals(default))
            throw new ArgumentException("The SemVer and the Code are not comparable!");
        var byCode = HasVersionCode() && other.HasVersionCode() ? Nullable.Compare(versionCode, other.versionCode) : 0;
        return byCode != 0 || !HasSemanticVersion() || !other.HasSemanticVersion()
            ? byCode
            : Nullable.Compare(semanticVersion, other.semanticVersion);
    }

    /// <summary>Stricter than the operator, which looks only at what both versions have.</summary>
    public bool Equals(R7NVersion other) => semanticVersion == other.semanticVersion && versionCode == other.versionCode;

    public override bool Equals(object? obj) => obj is R7NVersion other && Equals(other);

    public override int GetHashCode() => unchecked(semanticVersion.GetHashCode() * 397) ^ (versionCode ?? 0);

    public override string ToString() => (semanticVersion, versionCode) switch
    {
        ({ } version, { } code) => FormattableString.Invariant($"Version: {version}, BundleVersionCode: {code}"),
        ({ } version, null) => version.ToString(),
        _ => versionCode?.ToString(CultureInfo.InvariantCulture) ?? "",
    };
}
