using System.Globalization;
using System.Numerics;

namespace Cellora.Playing;

/// <summary>
/// Moves the mouse of the system. Each move ends when the game has seen it. Places are pixels of the window, y up.
/// </summary>
class Mouse(string window)
{
    const int Steps = 8;
    const string StepSeconds = "0.008";

    /// <summary>The system counts whole pixels.</summary>
    const float Near = 1.5f;

    /// <summary>A hand goes a way: it doesn't jump.</summary>
    public virtual async Task MoveTo(Vector2 place)
    {
        var (from, to) = (Input.Pointer, Vector2.Clamp(place, Vector2.One, Screen.Size - Vector2.One));
        await Tool.Do([.. Enumerable.Range(1, Steps).SelectMany(step => Move(Vector2.Lerp(from, to, step / (float)Steps)))]);
        await Patience.Until(() => Vector2.Distance(Input.Pointer, to) < Near, $"the pointer at {to}");
        await Frames.Next();
    }

    public virtual Task Press() => Do(static () => Input.IsHeld(MouseButton.Left), "mousedown", "1");

    public virtual Task Release() => Do(static () => Input.WentUp(MouseButton.Left), "mouseup", "1");

    /// <summary>Down and up in one go: however slow the frames are, it never becomes a long press.</summary>
    public virtual Task Click() =>
        Do(static () => Input.WentUp(MouseButton.Left), "mousedown", "1", "sleep", "0.03", "mouseup", "1");

    /// <summary>Negative notches go down a list.</summary>
    public async Task Wheel(int notches)
    {
        for (var notch = 0; notch < Math.Abs(notches); notch++)
            await Do(static () => Input.Wheel.Y != 0, "click", notches > 0 ? "4" : "5");
    }

    /// <summary>What the window shows at a place, as the eye sees it.</summary>
    public Task<string> ColorAt(Vector2 place) =>
        Tool.Look(window, "-crop", $"1x1+{Text(place.X)}+{Text(Screen.Height - place.Y)}",
            "-format", "%[pixel:p{0,0}]", "info:-");

    /// <summary>The words that bring the pointer there.</summary>
    public static string[] Way(string window, Vector2 place) =>
        ["mousemove", "--window", window, Text(place.X), Text(Screen.Height - place.Y)];

    static async Task Do(Func<bool> isSeen, params string[] arguments)
    {
        await Task.WhenAll(Patience.Until(isSeen, $"the game to see '{string.Join(' ', arguments)}'"), Tool.Do(arguments));
        await Frames.Next();
    }

    string[] Move(Vector2 place) => [.. Way(window, place), "sleep", StepSeconds];

    static string Text(float pixels) => ((int)MathF.Round(pixels)).ToString(CultureInfo.InvariantCulture);
}
