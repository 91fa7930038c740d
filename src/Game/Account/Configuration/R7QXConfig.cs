/*
 * Finds settings in two steps: the environment's name picks a block out of configs, then the key
 * picks a section out of that block. Nothing is cached here, so every lookup parses the block
 * again; ConfigSection keeps the result for its service.
 */
using System.Text.Json;

namespace Cellora.Account;

/// <summary>The backend configuration as it ships: for each environment a block with one section for each service.</summary>
[Guarded(GuardFamily.Platform)]
sealed class R7QXConfig
{
    /// <summary>
    /// Null or an unknown name ends as Staging, because EnvironmentsString.ToEnv raises the index
    /// -1 to 0.
    /// </summary>
    public string? TargetEnv;
    public Dictionary<string, JsonElement>? configs = [];

    public Dictionary<string, JsonElement>? GetEnvironmentConfig(R7QXEnvironment env)
    {
        var name = EnvironmentsString.From(env);
        if (configs != null && configs.TryGetValue(name, out var block))
            return Read<Dictionary<string, JsonElement>>(block);

        R7NLogger.LogWarning($"------- not contains env key : {name}");
        return null;
    }

    public string[]? GetConfigKeys(R7QXEnvironment env)
    {
        if (GetEnvironmentConfig(env) is { } sections)
            return [.. sections.Keys];

        R7NLogger.LogWarning(NoBlock(env));
        return null;
    }

    public T? GetConfig<T>(R7QXEnvironment env, string key) where T : class
    {
        // A missing block fails an assertion, while a missing section is only logged. Without a
        // loaded configuration ConfigManager asks an empty instance, which also lands here.
        if (GetEnvironmentConfig(env) is not { } sections)
            Assertion.Check(false, NoBlock(env));
        else if (sections.TryGetValue(key, out var section))
            return Read<T>(section);
        else
            R7NLogger.Log($"------- not contains config key : {key}");
        return null;
    }

    static string NoBlock(R7QXEnvironment env) => $"------- envConfig is null {EnvironmentsString.From(env)}";

    /// <summary>An object may also stand there as a string that holds its text.</summary>
    static T? Read<T>(JsonElement value) where T : class =>
        value.ToString() is var text && JsonValidator.Validate(text) ? R7QXJsonConverter.Deserialize<T>(text) : null;
}
