namespace Cellora.Playing;

/// <summary>A screen with a mouse and a keyboard that nobody else touches.</summary>
sealed class VirtualScreen(StartedProgram server, string display) : IDisposable
{
    /// <summary>What a program needs in its environment to appear there, or without one on the real screen.</summary>
    public static (string, string?)[] VariablesFor(VirtualScreen? screen) =>
        [("SDL_VIDEO_DRIVER", "x11"), .. screen?.Variables ?? []];

    (string, string?)[] Variables => [("DISPLAY", display), ("WAYLAND_DISPLAY", null), ("SDL_AUDIO_DRIVER", "dummy")];

    /// <summary>The server chooses a free number, and tells it when it is ready.</summary>
    public static async Task<VirtualScreen> Open(string size = "1280x1440")
    {
        string[] arguments = ["-displayfd", "1", "-screen", "0", $"{size}x24", "-nolisten", "tcp", "-noreset"];
        var server = new StartedProgram(new("Xvfb", arguments) { RedirectStandardError = true });
        return await Task.Run(server.ReadLine) is { } number
            ? new(server, $":{number}")
            : throw new InvalidOperationException($"There is no virtual screen: {server.WaitForEnd().Errors}");
    }

    public void Dispose() => server.Dispose();
}
