using System.Text.Json;

namespace Cellora;

// What this build is.
partial class PlatformContext
{
    const string ConfigurationName = "r7nplatform.configuration";

    static ConfigurationTable? configurationTable;

    /// <summary>Without a readable file everything in it is empty.</summary>
    public static ConfigurationTable ConfigurationTable =>
        configurationTable ??= DeserializeConfigurationTable(Resources.Text(ConfigurationName)) ?? new();

    /// <summary>A build that names no store is the one to download for this system.</summary>
    public static StoreType StoreType => ConfigurationTable.storeType switch
    {
        StoreType.None when OperatingSystem.IsWindows() => StoreType.WindowsStandAlone,
        StoreType.None when OperatingSystem.IsLinux() => StoreType.LinuxStandAlone,
        var store => store,
    };

    /// <summary>The last part of the application's name.</summary>
    public static string AppID => ConfigurationTable.bundle.Split('.')[^1];

    /// <summary>What players call the game.</summary>
    public static string AppDisplayName => App.Name;

    public static ConfigurationTable? DeserializeConfigurationTable(string? rawText)
    {
        if (!JsonValidator.Validate(rawText))
        {
            R7NLogger.LogError($"{ConfigurationName} is no JSON object: the game runs without any service.");
            return null;
        }
        var table = JsonSerializer.Deserialize(rawText!, ConfigurationJson.Default.ConfigurationTable);
        if (table?.appsflyer_sdk_token == "")
            table.appsflyer_sdk_token = table.appsflyer_appid;
        return table;
    }
}
