using System.Numerics;
using System.Text;
using SDL;
using static SDL.SDL3;

namespace Cellora.Playing;

/// <summary>
/// Puts events into the window's queue, where the system puts its own. The window reads them before its next frame. Places are
/// pixels, y up.
/// </summary>
static unsafe class WindowQueue
{
    static readonly Dictionary<Key, SDL_Keycode> codes =
        Enum.GetValues<SDL_Keycode>().DistinctBy(Window.KeyOf).ToDictionary(Window.KeyOf);

    public static void Move(Vector2 place)
    {
        var (x, y) = ToSystem(place);
        Push(new() { motion = new() { type = SDL_EventType.SDL_EVENT_MOUSE_MOTION, x = x, y = y } });
    }

    public static void Press(Vector2 place) => Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, place);

    public static void Release(Vector2 place) => Button(SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP, place);

    public static void Scroll(Vector2 notches) =>
        Push(new() { wheel = new() { type = SDL_EventType.SDL_EVENT_MOUSE_WHEEL, x = notches.X, y = notches.Y } });

    public static void KeyDown(Key key) => Stroke(SDL_EventType.SDL_EVENT_KEY_DOWN, key);

    public static void KeyUp(Key key) => Stroke(SDL_EventType.SDL_EVENT_KEY_UP, key);

    /// <summary>The event only points at its text, so the window has to read it at once.</summary>
    public static void Type(string text)
    {
        fixed (byte* bytes = Encoding.UTF8.GetBytes(text + '\0'))
        {
            Push(new() { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = bytes } });
            Window.ReadEvents();
        }
    }

    /// <summary>For what happens to the window as a whole.</summary>
    public static void Tell(SDL_EventType what) => Push(new() { window = new() { type = what } });

    static void Stroke(SDL_EventType type, Key key) => Push(new() { key = new() { type = type, key = codes[key] } });

    static void Button(SDL_EventType type, Vector2 place)
    {
        var (x, y) = ToSystem(place);
        Push(new() { button = new() { type = type, button = (byte)SDLButton.SDL_BUTTON_LEFT, x = x, y = y } });
    }

    static (float X, float Y) ToSystem(Vector2 place) => (place.X / Screen.Density, (Screen.Height - place.Y) / Screen.Density);

    static void Push(SDL_Event item)
    {
        if (!SDL_PushEvent(&item))
            throw new InvalidOperationException($"The window takes no event: {SDL_GetError()}");
    }
}
