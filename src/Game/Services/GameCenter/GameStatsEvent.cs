namespace Cellora.Services;

/// <summary>
/// Something the player did, for the statistics of the store's game service. It never changes once it is built.
/// </summary>
sealed partial class GameStatsEvent
{
    public const int MaxEventNameLength = 50;
    public const int MaxPropertyNameLength = 50;
    public const int MaxPropertyCount = 20;
    public const int MaxStringValueLength = 1024;
    public const string ProgressUpdateEventName = "progressUpdate";
    public const string CurrentProgressPropertyName = "currentProgress";

    GameStatsEvent(string eventName, Dictionary<string, object> properties) =>
        (EventName, Properties) = (eventName, properties.ToDictionary().AsReadOnly());

    public string EventName { get; }

    /// <summary>Each value is a long, a double, a truth value or a text.</summary>
    public IReadOnlyDictionary<string, object> Properties { get; }

    /// <summary>
    /// The builder, which alone makes events, has kept the limits. Only a whole event shows whether it lacks something.
    /// </summary>
    public bool IsValid() => EventName != ProgressUpdateEventName || IsValidProgressUpdate();

    bool IsValidProgressUpdate() => Properties.GetValueOrDefault(CurrentProgressPropertyName) switch
    {
        long or string => true,
        null => Refuse("progressUpdate event must contain a currentProgress property."),
        _ => Refuse("currentProgress must be a long or string value."),
    };

    static bool IsValidName(string? name, int longest) => !string.IsNullOrEmpty(name) && name.Length <= longest;

    static bool IsValidProperty(string name, object? value)
    {
        if (!IsValidName(name, MaxPropertyNameLength))
            return Refuse($"Property name cannot be empty or exceed {MaxPropertyNameLength} characters.");
        if (name is "id" or "count" or "key" or "value" or "where" or "from" or "and" or "or" or "true" or "false")
            return Refuse($"Property name is reserved and cannot be used: {name}");
        return value switch
        {
            null => Refuse("Game Stats property value cannot be null"),
            string { Length: > MaxStringValueLength } =>
                Refuse($"String property value cannot exceed {MaxStringValueLength} characters"),
            _ => true,
        };
    }

    static bool Refuse(string reason)
    {
        R7NLogger.LogWarning(reason);
        return false;
    }
}
