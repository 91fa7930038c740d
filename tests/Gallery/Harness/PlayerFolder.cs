namespace Cellora.Gallery;

/// <summary>Gives the game another place for the player's files, for as long as it lives.</summary>
public sealed class PlayerFolder : IDisposable
{
    public const string Variable = "CELLORA_DATA";

    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("cellora-");
    readonly string? before = Environment.GetEnvironmentVariable(Variable);

    public PlayerFolder() => Environment.SetEnvironmentVariable(Variable, folder.FullName);

    public void Write(string name, string text) => File.WriteAllText(Path.Combine(folder.FullName, name), text);

    public void Dispose()
    {
        Environment.SetEnvironmentVariable(Variable, before);
        if (Directory.Exists(folder.FullName))
            folder.Delete(recursive: true);
    }
}
