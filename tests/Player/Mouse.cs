using System.Diagnostics;
using System.Globalization;
using System.Numerics;

namespace Cellora.Playing;

/// <summary>Moves the mouse of the system and looks at the screen. Places are pixels of the game's window, y up.</summary>
sealed class Mouse
{
    const int Tries = 100;
    const int Steps = 8;
    const string StepSeconds = "0.008";

    string window = "";
    Vector2 at;

    public async Task Find(string title)
    {
        for (var tries = 0; window.Length == 0; tries++)
        {
            if (tries == Tries)
                throw new TimeoutException($"There is no window '{title}'.");
            window = (await Do("search", "--onlyvisible", "--name", $"^{title}$")).Split('\n')[0];
            await Frames.Delay(0.1f);
        }
        await Frames.Delay(0.5f); // until it has its place and the keyboard
    }

    /// <summary>A hand goes a way: it doesn't jump.</summary>
    public async Task MoveTo(Vector2 place)
    {
        var commands = new List<string>();
        for (var step = 1; step <= Steps; step++)
            commands.AddRange([.. Move(Vector2.Lerp(at, place, step / (float)Steps)), "sleep", StepSeconds]);
        at = place;
        await Do([.. commands]);
    }

    public Task Press() => Do("mousedown", "1");

    public Task Release() => Do("mouseup", "1");

    public async Task Click(Vector2 place)
    {
        await MoveTo(place);
        await Press();
        await Frames.Delay(0.05f);
        await Release();
        await Frames.Delay(0.1f);
    }

    /// <summary>What the window shows at a place, as the eye sees it.</summary>
    public Task<string> ColorAt(Vector2 place) =>
        Run("import", "-silent", "-window", window, "-crop", $"1x1+{Text(place.X)}+{Text(Screen.Height - place.Y)}", "-format", "%[pixel:p{0,0}]", "info:-");

    string[] Move(Vector2 place) => ["mousemove", "--window", window, Text(place.X), Text(Screen.Height - place.Y)];

    static string Text(float pixels) => ((int)MathF.Round(pixels)).ToString(CultureInfo.InvariantCulture);

    static Task<string> Do(params string[] arguments) => Run("xdotool", arguments);

    static async Task<string> Run(string program, params string[] arguments)
    {
        using var process = Process.Start(new ProcessStartInfo(program, arguments) { RedirectStandardOutput = true })!;
        var answer = await process.StandardOutput.ReadToEndAsync();
        await process.WaitForExitAsync();
        return answer;
    }
}
