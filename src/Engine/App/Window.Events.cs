using System.Numerics;
using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

// What the system tells the window, in the words of the game.
unsafe partial class Window
{
    /// <summary>It lies wholly behind other windows, or is minimised where the system has no other word for that.</summary>
    static bool isCovered;

    /// <summary>
    /// Held to switch to full screen or back, which follows when it is let go: while the window changes, some systems take the focus
    /// for a moment, and then a held key looks like one pressed anew.
    /// </summary>
    static SDL_Keycode? fullScreenKey;

    /// <summary>When a finger last moved on a trackpad, by SDL's clock.</summary>
    static ulong fingerTime;

    internal static void ReadEvents()
    {
        SDL_Event item;
        while (SDL_PollEvent(&item))
            Handle(item);
        TellPlace();
    }

    /// <summary>While somebody drags the edge of the window, some systems keep the loop waiting and only call this.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    static SDLBool KeepDrawing(nint _, SDL_Event* item)
    {
        const int liveResize = 1;
        if (item->Type == SDL_EventType.SDL_EVENT_WINDOW_EXPOSED && item->window.data1 == liveResize)
        {
            FollowSize();
            Renderer.Forget();
            RunFrame();
        }
        return true;
    }

    static void Handle(in SDL_Event item)
    {
        switch (item.Type)
        {
            case SDL_EventType.SDL_EVENT_QUIT when !surface.HasDisplay:
                App.Quit(); // nobody could answer a question
                break;
            case SDL_EventType.SDL_EVENT_QUIT:
                App.Close();
                if (App.IsRunning)
                    Present(); // for the question that keeps it open
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED or SDL_EventType.SDL_EVENT_WINDOW_HIDDEN:
                App.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED:
                isCovered = true;
                App.SetPaused(true);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED or SDL_EventType.SDL_EVENT_WINDOW_SHOWN:
                isCovered = false;
                App.SetPaused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED:
                App.SetFocused(true);
                Clock.ForgetZone();
                Sounds.Open(); // a device that was busy does not say when it is free
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST:
                KeepComposed();
                App.SetFocused(false);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_EXPOSED:
                Renderer.Forget();
                Uncover();
                break;
            case SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED when !item.adevice.recording:
                Sounds.Open();
                break;
            case SDL_EventType.SDL_EVENT_LOW_MEMORY:
                App.LowMemory.Raise(MemoryUse.Now);
                break;
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED or SDL_EventType.SDL_EVENT_WINDOW_DISPLAY_SCALE_CHANGED:
                FollowSize();
                break;
            default:
                HandleInput(item);
                break;
        }
    }

    /// <summary>A covered window that changes its size is exposed too, and covered again at once.</summary>
    static void Uncover()
    {
        if (!isCovered || (SDL_GetWindowFlags(window) & SDL_WindowFlags.SDL_WINDOW_OCCLUDED) != 0)
            return;
        isCovered = false;
        App.SetPaused(false);
    }

    // The first finger arrives as the left mouse button too, and SDL follows a held button outside the window.
    static void HandleInput(in SDL_Event item)
    {
        switch (item.Type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION:
                Input.Move(ToScreen(item.motion.x, item.motion.y));
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN when ButtonOf(item) is { } button:
                Input.Press(ToScreen(item.button.x, item.button.y), button, isFinger: item.button.which == SDL_TOUCH_MOUSEID);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP when ButtonOf(item) is { } button:
                Input.Release(ToScreen(item.button.x, item.button.y), button);
                break;
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL:
                var notches = new Vector2(item.wheel.x, item.wheel.y);
                Input.Scroll(SDL_GetCurrentVideoDriver() == "wayland" ? FromWayland(notches, item.wheel.timestamp) : notches);
                break;
            case SDL_EventType.SDL_EVENT_FINGER_CANCELED when item.tfinger.touchID == SDL_MOUSE_TOUCHID:
                Input.Press(PlaceOf(item.tfinger)); // the last release never came
                break;
            case >= SDL_EventType.SDL_EVENT_FINGER_DOWN and <= SDL_EventType.SDL_EVENT_FINGER_CANCELED
                when item.tfinger.touchID == SDL_MOUSE_TOUCHID:
                break; // it has come as the mouse too
            case SDL_EventType.SDL_EVENT_FINGER_DOWN when IsOnScreen(item.tfinger):
                Input.PutFinger((ulong)item.tfinger.fingerID, PlaceOf(item.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_MOTION:
                Input.MoveFinger((ulong)item.tfinger.fingerID, PlaceOf(item.tfinger));
                break;
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                Input.LiftFinger((ulong)item.tfinger.fingerID, item.Type == SDL_EventType.SDL_EVENT_FINGER_CANCELED);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when IsForFullScreen(item.key):
                fullScreenKey = item.key.key;
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when item.key.key == fullScreenKey:
                fullScreenKey = null;
                SDL_SetWindowFullscreen(window, (SDL_GetWindowFlags(window) & FullScreen) == 0);
                break;
            case SDL_EventType.SDL_EVENT_KEY_DOWN when KeyOf(item.key.key) is var key and not Key.None:
                KeyDown(key);
                break;
            case SDL_EventType.SDL_EVENT_KEY_UP when KeyOf(item.key.key) is var key and not Key.None:
                Input.KeyUp(key);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_INPUT when item.text.GetText() is { } text:
                Type(text);
                break;
            case SDL_EventType.SDL_EVENT_TEXT_EDITING when item.edit.GetText() is { } text:
                Compose(text);
                break;
        }
    }

    /// <summary>
    /// There ten points of a finger's way on a trackpad are told as a notch, by which a short stroke would pass a whole list. SDL doesn't
    /// name the device, but only a wheel keeps to whole parts of a notch.
    /// </summary>
    internal static Vector2 FromWayland(Vector2 notches, ulong time)
    {
        const int parts = 120;
        const ulong stroke = SDL_NS_PER_SECOND / 5;
        const float fingerShare = 0.25f;
        var turned = notches * parts;
        if (Vector2.Distance(turned, Vector2.Round(turned)) > 0.01f)
            fingerTime = time;
        return time - fingerTime < stroke ? notches * fingerShare : notches;
    }

    /// <summary>The system counts points from the upper left corner, the game pixels from the lower left one.</summary>
    static Vector2 ToScreen(float x, float y)
    {
        var density = Screen.Density;
        return new(x * density, Screen.Height - y * density);
    }

    /// <summary>A Mac also tells of those on its trackpad.</summary>
    static bool IsOnScreen(in SDL_TouchFingerEvent finger) =>
        SDL_GetTouchDeviceType(finger.touchID) == SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT;

    /// <summary>Told as a part of the window.</summary>
    static Vector2 PlaceOf(in SDL_TouchFingerEvent finger) => new(finger.x * Screen.Width, (1 - finger.y) * Screen.Height);

    static MouseButton? ButtonOf(in SDL_Event item) => item.button.Button switch
    {
        SDLButton.SDL_BUTTON_LEFT => MouseButton.Left,
        SDLButton.SDL_BUTTON_RIGHT => MouseButton.Right,
        SDLButton.SDL_BUTTON_MIDDLE => MouseButton.Middle,
        _ => null,
    };

    /// <summary>F11, or Enter with Alt. What a held key repeats belongs to its press, also when Alt is let go first.</summary>
    static bool IsForFullScreen(in SDL_KeyboardEvent item) => item.repeat
        ? item.key == fullScreenKey
        : KeyOf(item.key) is var key && (key == Key.F11 || (key == Key.Enter && (item.mod & SDL_Keymod.SDL_KMOD_ALT) != 0));

    internal static Key KeyOf(SDL_Keycode key) => key switch
    {
        SDL_Keycode.SDLK_AC_BACK => Key.Escape,
        SDL_Keycode.SDLK_KP_ENTER => Key.Enter,
        SDL_Keycode.SDLK_UP => Key.Up,
        SDL_Keycode.SDLK_DOWN => Key.Down,
        SDL_Keycode.SDLK_LEFT => Key.Left,
        SDL_Keycode.SDLK_RIGHT => Key.Right,
        SDL_Keycode.SDLK_INSERT => Key.Insert,
        SDL_Keycode.SDLK_HOME => Key.Home,
        SDL_Keycode.SDLK_END => Key.End,
        SDL_Keycode.SDLK_PAGEUP => Key.PageUp,
        SDL_Keycode.SDLK_PAGEDOWN => Key.PageDown,
        >= SDL_Keycode.SDLK_F1 and <= SDL_Keycode.SDLK_F12 => Key.F1 + (int)(key - SDL_Keycode.SDLK_F1),
        SDL_Keycode.SDLK_LSHIFT => Key.LeftShift,
        SDL_Keycode.SDLK_RSHIFT => Key.RightShift,
        SDL_Keycode.SDLK_LCTRL => Key.LeftControl,
        SDL_Keycode.SDLK_RCTRL => Key.RightControl,
        SDL_Keycode.SDLK_LALT => Key.LeftAlt,
        SDL_Keycode.SDLK_RALT => Key.RightAlt,
        SDL_Keycode.SDLK_LGUI => Key.LeftCommand,
        SDL_Keycode.SDLK_RGUI => Key.RightCommand,
        _ when (uint)key < 128 && Enum.IsDefined((Key)key) => (Key)key, // a key that writes a character has that character's code
        _ => Key.None,
    };
}
