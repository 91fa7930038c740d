/*
 * Finds the first three dotted numbers in a version text and orders versions by them. The
 * constructor parses once and keeps the text beside the numbers. All the operators go through
 * CompareTo or Equals, which see only the numbers, so "v1.2.3" and "1.2.3-beta" are equal and hash
 * alike, though ToString gives back each text as it came.
 */
using System.Globalization;
using System.Text.RegularExpressions;

namespace Cellora;

/// <summary>The three numbers of a version text such as "Release 1.2.3-beta". Only they are compared.</summary>
readonly partial struct SemanticVersion : IComparable<SemanticVersion>, IEquatable<SemanticVersion>
{
    readonly (int Major, int Minor, int Patch) numbers;

    public SemanticVersion(string versionString)
    {
        var match = Pattern.Match(versionString
            ?? throw new ArgumentNullException(nameof(versionString), "Version string cannot be null!!"));
        if (!match.Success)
            throw new FormatException($"Version string is not semVer format! {versionString}");

        VersionString = versionString;
        numbers = (Number(match, 1), Number(match, 2), Number(match, 3));
    }

    public string VersionString { get; }

    public static bool operator ==(SemanticVersion left, SemanticVersion right) => left.Equals(right);

    public static bool operator !=(SemanticVersion left, SemanticVersion right) => !left.Equals(right);

    public static bool operator <(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) < 0;

    public static bool operator >(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) > 0;

    public static bool operator <=(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) <= 0;

    public static bool operator >=(SemanticVersion left, SemanticVersion right) => left.CompareTo(right) >= 0;

    /// <summary>
    /// Tuples compare from left to right and as numbers, so 1.10.0 is newer than 1.9.9.
    /// </summary>
    public int CompareTo(SemanticVersion other) => numbers.CompareTo(other.numbers);

    public bool Equals(SemanticVersion other) => numbers == other.numbers;

    public override bool Equals(object? obj) => obj is SemanticVersion other && Equals(other);

    public override int GetHashCode() => numbers.GetHashCode();

    public override string ToString() => VersionString;

    [GeneratedRegex("([0-9]+)\\.([0-9]+)\\.([0-9]+)")]
    private static partial Regex Pattern { get; }

    /// <summary>
    /// The group holds only digits, but a number above int.MaxValue ends in an OverflowException,
    /// not in the constructor's FormatException.
    /// </summary>
    static int Number(Match match, int group) => int.Parse(match.Groups[group].Value, CultureInfo.InvariantCulture);
}
