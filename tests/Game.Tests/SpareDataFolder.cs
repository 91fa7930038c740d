using System.Runtime.CompilerServices;

namespace Cellora.Game.Tests;

/// <summary>Keeps plain tests, and threads that outlive a game test, away from the files of whoever plays on this machine.</summary>
static class SpareDataFolder
{
    [ModuleInitializer]
    internal static void Use()
    {
        var folder = new PlayerFolder();
        AppDomain.CurrentDomain.ProcessExit += (_, _) => folder.Dispose();
    }
}
