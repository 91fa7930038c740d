using System.Diagnostics;

namespace Cellora.Playing;

/// <summary>The programs that move the system's mouse and keys, and that look at its screen.</summary>
static class Tool
{
    public static Task<string> Do(params string[] arguments) => Run("xdotool", arguments);

    public static Task<string> Look(string window, params string[] arguments) =>
        Run("import", ["-silent", "-window", window, .. arguments]);

    /// <summary>Whether the window shows the picture of that file. Edges may be rounded a shade otherwise.</summary>
    public static async Task<bool> Shows(string window, string file)
    {
        var now = Path.ChangeExtension(file, "now.miff");
        await Look(window, now);
        string[] countOthers = ["-metric", "AE", "-fuzz", "3%", "-compare", "-format", "%[distortion]", "info:"];
        return await Run("convert", [file, now, .. countOthers]) == "0";
    }

    /// <summary>
    /// Waits for the game's window and gives it the keyboard, which no window manager does on a virtual screen.
    /// </summary>
    public static async Task<string> FindWindow()
    {
        await Frames.Next(2); // it is shown after the first frame
        var window = await SearchWindow();
        await Do("windowfocus", "--sync", window);
        await Patience.Until(static () => App.IsFocused, "the keyboard");
        return window;
    }

    public static async Task<string> SearchWindow() =>
        (await Do("search", "--sync", "--all", "--onlyvisible", "--pid", $"{Environment.ProcessId}", "--name", $"^{App.Name}$"))
        .Split('\n')[0];

    static async Task<string> Run(string program, string[] arguments)
    {
        var start = new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true };
        start.Environment["LC_ALL"] = "C.UTF-8"; // or only plain letters can be typed
        using var process = Process.Start(start)!;
        var answer = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        return process.ExitCode == 0
            ? answer
            : throw new InvalidOperationException($"{program} {string.Join(' ', arguments)} has failed.");
    }
}
