namespace Cellora.Account;

/// <summary>
/// Hands each backend client its addresses and time-outs. Clients keep theirs in a <see cref="ConfigSection{T}"/>.
/// </summary>
static class ConfigManager
{
    const string ResourceName = "r7qx.configuration";

    static R7QXConfig? config;
    static R7QXEnvironment? chosen;

    static ConfigManager() => App.Resetting += () => (config, chosen, OnChangeTargetEnvironment) = (null, null, null);

    public static event Action<R7QXEnvironment>? OnChangeTargetEnvironment;

    public static string? ResourceJson => Resources.Text(ResourceName);

    /// <summary>Nothing while the resource is missing or broken. Tests set another.</summary>
    public static R7QXConfig? Config
    {
        get => config ??= Load();
        set => config = value;
    }

    /// <summary>The one that the resource names, until another is set.</summary>
    public static R7QXEnvironment TargetEnvironment
    {
        get => chosen ?? EnvironmentsString.ToEnv(Config?.TargetEnv);
        set
        {
            chosen = value;
            OnChangeTargetEnvironment.Raise(value);
        }
    }

    public static string[]? TargetServices => Config?.GetConfigKeys(TargetEnvironment);

    public static T? GetConfig<T>(string key) where T : class => GetConfig<T>(TargetEnvironment, key);

    public static T? GetConfig<T>(R7QXEnvironment env, string key) where T : class => (Config ?? new()).GetConfig<T>(env, key);

    [Guarded(GuardFamily.Platform)]
    static R7QXConfig? Load()
    {
        if (ResourceJson is { } text)
            return JsonValidator.Validate(text) ? R7QXJsonConverter.Deserialize<R7QXConfig>(text) : null;

        R7NLogger.LogWarning($"r7qx.configuration not found - {ResourceName}");
        return null;
    }
}
