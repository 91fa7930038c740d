namespace Cellora.Game.Tests;

/// <summary>Gives the game another place for the player's files, for as long as it lives.</summary>
sealed class PlayerFolder : IDisposable
{
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("cellora-");

    public PlayerFolder() => Environment.SetEnvironmentVariable("CELLORA_DATA", folder.FullName);

    public void Write(string name, string text) => File.WriteAllText(Path.Combine(folder.FullName, name), text);

    public void Dispose()
    {
        Environment.SetEnvironmentVariable("CELLORA_DATA", null);
        folder.Delete(recursive: true);
    }
}
