using Cellora.Flow;
using Cellora.Net;

namespace Cellora;

/// <summary>What the engine starts. What each folder does in a phase stands in its own setup.</summary>
public sealed class CelloraGame : Setup
{
    public override string Name => "Cellora";

    /// <summary>The server that the player has chosen, or "off". Without a choice the program may run one of its own.</summary>
    public static string? ChosenServer => Environment.GetEnvironmentVariable("CELLORA_SERVER") is { Length: > 0 } choice ? choice : null;

    /// <summary>The address for which "{server}" stands in the settings. Without one those services are off.</summary>
    public string? Server { get; init; }

    /// <summary>The command line. A link in it is one that the player has followed to the game.</summary>
    public string[] Arguments { get; init; } = [];

    /// <summary>When that server runs inside this program: lets it begin to answer, with its data in a folder. Must not block.</summary>
    public Action<string>? StartBuiltInServer { get; init; }

    public override void Register()
    {
        Device.LaunchAddress = Array.Find(Arguments, argument => argument.Contains("://", StringComparison.Ordinal)) ?? "";
        if (Server != null)
            Addresses.UseServer(Server, isBuiltIn: StartBuiltInServer != null);
        RuntimeGeneratedInitializer.SubsystemRegistration();
    }

    public override void AssembliesLoaded() => RuntimeGeneratedInitializer.AfterAssembliesLoaded();

    public override void BeforeFirstScene() => RuntimeGeneratedInitializer.BeforeSceneLoad();

    public override void OpenFirstScene() =>
        Scenes.Open(Arguments.Contains(Tools.EditorStart.Argument) ? nameof(Tools.EditorStart) : nameof(EmptyScene));

    public override void AfterFirstScene()
    {
        RuntimeGeneratedInitializer.AfterSceneLoad();
        StartServer().Forget();
    }

    /// <summary>After the first picture. Requests that come earlier wait at its door.</summary>
    async Task StartServer()
    {
        await Frames.Next(2);
        StartBuiltInServer?.Invoke(Path.Combine(Device.DataFolder, Addresses.BuiltInFolder));
    }
}
