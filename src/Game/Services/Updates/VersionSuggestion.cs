using System.Text.Json.Serialization;

namespace Cellora.Services;

/// <summary>A version that our service recommends. The fields have the names of its list.</summary>
sealed class VersionSuggestion
{
    public string? version;
    public int versionCode;
    public int priority;
    public string? message;

    [JsonIgnore]
    public R7NVersion TargetVersion => new(version, versionCode);

    [JsonIgnore]
    public UpdatePriority UpdatePriority => (UpdatePriority)Math.Clamp(priority, 0, (int)UpdatePriority.MustImmediately);

    /// <summary>
    /// The most urgent, and of those the newest, that the store offers already and the player doesn't have yet.
    /// </summary>
    public static VersionSuggestion? Choose(IEnumerable<VersionSuggestion> suggestions, R7NVersion local, R7NVersion store) =>
        suggestions
            .Where(suggestion => suggestion.TargetVersion > local && suggestion.TargetVersion <= store)
            .OrderByDescending(suggestion => suggestion.UpdatePriority)
            .ThenByDescending(suggestion => suggestion.TargetVersion)
            .FirstOrDefault();

    public override string ToString() =>
        FormattableString.Invariant($"({version}, {versionCode}, {(UpdatePriority)priority}, {message})");
}
