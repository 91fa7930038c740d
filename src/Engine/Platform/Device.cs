namespace Cellora.Engine;

/// <summary>What the game may know about the computer it runs on, and the few things it may ask of it.</summary>
public static partial class Device
{
    const string FolderVariable = "CELLORA_DATA";

    /// <summary>Where this player's files live. The environment variable gives a second copy of the game its own place.</summary>
    public static string DataFolder => Environment.GetEnvironmentVariable(FolderVariable) is { Length: > 0 } folder
        ? folder
        : Path.Combine(UserFolder, App.Name);

    static string UserFolder =>
        Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify);
}
