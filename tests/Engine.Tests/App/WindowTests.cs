/*
 * Runs Window.Run on SDL's dummy video driver and pushes events into SDL's queue, as a system
 * would send them. Run returns only after the game has quit, so whatever happens inside is written
 * to a list and checked afterwards. Two games play the part of the player: Script, whose Player
 * acts by frame number, and Visitor, which works through a list of deeds. Every test has a
 * temporary data folder of its own, named to the engine by an environment variable.
 */
using System.Numerics;
using Cellora.Gallery;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine.Tests;

/// <summary>Runs the real loop in a window that nobody can see, and tells it what a system would tell.</summary>
public sealed class WindowTests : EngineTest
{
    const string FolderVariable = "CELLORA_DATA";

    /// <summary>
    /// xUnit makes a new instance for each test, so what is kept here lasts for several runs within
    /// one test but doesn't reach the next.
    /// </summary>
    readonly DirectoryInfo folder = Directory.CreateTempSubdirectory("cellora-");

    /// <summary>
    /// Has to be set before Window.Run, which the tests call only later.
    /// </summary>
    public WindowTests() => Environment.SetEnvironmentVariable(FolderVariable, folder.FullName);

    /// <summary>
    /// The engine is shut down first, and the folder goes last.
    /// </summary>
    public override void Dispose()
    {
        base.Dispose();
        Environment.SetEnvironmentVariable(FolderVariable, null);
        if (!OperatingSystem.IsWindows()) // there nobody deletes a file that this process holds
            folder.Delete(recursive: true);
    }

    [Fact]
    public void Passes_on_what_the_system_tells_and_says_goodbye_in_order()
    {
        var script = new Script();
        Assert.Equal(0, Run(script));
        // Player writes most of these, but the "paused" and "quit" lines come from the handlers in
        // Script. Their places among the others show between which frames the window passed the
        // events on.
        Assert.Equal(
        [
            "first frame", "any shape", "the display may sleep", "held at the lower left", "let go", "back", "drawn in the new size",
            "paused True", "held anew", "a frame without a picture", "paused False",
            "silent", "paused True", "paused False", "heard", "heard", "kept open",
            "paused True", "quit 0",
        ], script.Said);
    }

    [Fact]
    public void A_second_game_on_the_same_folder_says_so_and_writes_nothing()
    {
        Assert.Equal(0, Run(new Script())); // it holds the folder up to the end of the process
        App.Reset();
        // Name, length and time of last writing of each file are noted now and compared at the
        // end, so even a file rewritten with the same content would show.
        var (before, script, told) = (Files(), new Script(), new List<string>());
        (HeldFolder.Patience, Log.ToConsole) = (0, false);
        Log.Written += (_, text) => told.Add(text);
        // Runs while the second game shows its alert. It notes that the alert is open, then
        // presses and releases Escape to close it; without that Window.Run would have nobody to
        // answer it.
        Frames.Post(() =>
        {
            told.Add($"alert {Alerts.IsOpen}");
            Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_ESCAPE } });
            Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_UP, key = SDL_Keycode.SDLK_ESCAPE } });
        });

        // 1 tells the caller that the game didn't start, and the empty list below that its first
        // scene was never opened.
        Assert.Equal(1, Run(script));
        Assert.Empty(script.Said);
        Assert.Contains(told, static line => line.Contains("already running"));
        Assert.Contains("alert True", told);
        Assert.Equal(before, Files());

        string[] Files() => [.. folder.GetFiles().Select(static file => $"{file.Name} {file.Length} {file.LastWriteTimeUtc:O}").Order()];
    }

    [Fact]
    public void The_window_comes_back_as_the_player_has_left_it_and_a_tool_changes_nothing_in_that()
    {
        // Visit reads the pace when it makes its Visitor, so a new value counts for the visits
        // after it.
        var (seen, pace) = (new List<string>(), 1f);
        // The first visit places the window and leaves in full screen. The second must open in
        // full screen, and the third must still know the place from before.
        Visit(() => Move(40, 50, 300, 400), Look, () => Hold(SDL_Keycode.SDLK_F11), Look);
        // Resize puts the window in the middle: on a display of 1024 by 768, (1024 - 500) / 2 is
        // 262 and (768 - 500) / 2 is 134. The next visit opens in full screen again, so none of
        // this was kept.
        Visit(Look, () => Window.Resize(500, 500), Look); // a tool
        Visit(Look, () => Hold(SDL_Keycode.SDLK_KP_ENTER, SDL_Keymod.SDL_KMOD_LALT), Look);
        pace = 0.1f;
        // At this pace the game quits two frames, or 0.2 seconds, after the move, where the first
        // visit gave each deed two seconds. The last visit must find the old place.
        Visit(Look, () => Move(0, 9, 640, 480)); // it only passes through there, as on the way to full screen
        Visit(() => Hold(SDL_Keycode.SDLK_UNKNOWN), Look); // such as the one for the display's brightness
        Assert.Equal(
        [
            "40,50 300x400", "full screen",
            "full screen", "262,134 500x500",
            "full screen", "40,50 300x400",
            "40,50 300x400",
            "40,50 300x400",
        ], seen);

        // Stands for one start of the game, from reset to quit. All visits share the preferences
        // in the common folder, while the data folder is a new one each time, since the process
        // goes on holding those it has used. The names don't repeat, because each visit looks at
        // least once and so adds to the count.
        void Visit(params Action[] deeds)
        {
            App.Reset();
            Preferences.UseFolder(folder.FullName);
            Environment.SetEnvironmentVariable(FolderVariable, folder.CreateSubdirectory($"{seen.Count}").FullName); // each holds its own
            Assert.Equal(0, Run(new Visitor(pace, deeds)));
        }

        // Asks SDL and not the engine, so the result is what a player would see.
        unsafe void Look()
        {
            int x, y, width, height;
            using var windows = SDL_GetWindows()!;
            SDL_GetWindowPosition(windows[0], &x, &y);
            SDL_GetWindowSize(windows[0], &width, &height);
            var isFull = (SDL_GetWindowFlags(windows[0]) & SDL_WindowFlags.SDL_WINDOW_FULLSCREEN) != 0;
            seen.Add(isFull ? "full screen" : $"{x},{y} {width}x{height}");
        }
    }

    [Fact]
    public void On_Wayland_a_finger_on_a_trackpad_counts_less_than_a_wheel()
    {
        (float Told, float Second)[] turns = [(-2, 1), (0.125f, 2), (-0.38f, 3), (1, 3.1f), (1, 4)]; // the second is a fine wheel
        // The order matters, as each turn is judged by those before it. -0.38 is no wheel's step
        // and counts a quarter, -0.095. The 1 that follows 0.1 seconds later still belongs to the
        // trackpad and gives 0.25; the one 0.9 seconds after that is a wheel again and stays 1.
        Assert.Equal([-2, 0.125f, -0.095f, 0.25f, 1],
            turns.Select(static turn => Window.FromWayland(new(0, turn.Told), (ulong)(turn.Second * SDL_NS_PER_SECOND)).Y));
    }

    /// <summary>
    /// The second value is what the field must hold once the composition has ended: the syllable if
    /// something interrupted it, nothing if the player deleted it.
    /// </summary>
    [Theory]
    [InlineData("a click", "글")]
    [InlineData("another window", "글")]
    [InlineData("the player", "")] // who deletes it, and holds Control at once
    public void What_an_input_method_composes_is_typed_once_whatever_ends_it(string ending, string kept)
    {
        var (field, seen) = (new TextField(new(20)) { Size = new(100) }, new List<string>());
        Assert.Equal(0, Run(new Visitor(0.1f,
        [
            () =>
            {
                Scenes.Add(new Canvas { With = { field } });
                field.Edit();
            },
            () => Compose("글"u8),
            () => End(),
            () => seen.Add(field.Text),
            () =>
            {
                // The field has taken the syllable by itself in these cases, so the system's own
                // copy must be swallowed: the text seen next has to be the same as before.
                if (kept.Length > 0)
                    Type("글"u8); // late, as on X11
            },
            () => seen.Add(field.Text),
            () =>
            {
                Compose("글"u8); // the same syllable once more
                Compose("\0"u8);
                Type("글"u8);
            },
            () => seen.Add(field.Text),
            () =>
            {
                Compose("글"u8);
                Type("글"u8); // before the end, as on Windows
                Compose("\0"u8);
                Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_LCTRL } });
            },
            () => seen.Add(field.Text),
        ], takesKeys: true)));
        // The third and fourth entries grow by one syllable each, which shows that swallowing a
        // late copy doesn't also swallow the same syllable typed anew.
        Assert.Equal([kept, kept, kept + "글", kept + "글글"], seen);

        // Ends the composition in the way the test case names. In the last case the system first
        // reports an empty composition, and Control follows before any text could arrive.
        void End()
        {
            var (x, y) = (Screen.Width / 2, Screen.Height / 2); // in the field
            if (ending == "a click")
                Tell(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = x, y = y } });
            else if (ending == "another window")
                Tell(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
            else
            {
                Compose("\0"u8);
                Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_LCTRL } });
            }
        }
    }

    [Fact]
    public void The_system_hears_of_the_carets_place_once_X11s_last_key_has_had_its_answer()
    {
        // The test's own time takes the place of the wall clock, so that the wait for the input
        // method can be measured without really waiting.
        var (field, seen, time) = (new TextField(new(20)) { Size = new(100) }, new List<int>(), new TestTime());
        Assert.Equal(0, Run(new Visitor(1, // slow frames, while the input method is slow too
        [
            () =>
            {
                Clock.Wall = time;
                Scenes.Add(new Canvas { With = { field } });
                field.Edit();
            },
            () =>
            {
                seen.Add(Place());
                PressKey();
                Type("글"u8);
            },
            () => time.Advance(0.2),
            () =>
            {
                seen.Add(Place());
                time.Advance(0.2);
            },
            () => seen.Add(Place()),
            () => Type("자"u8), // by a system that names no keys
            () => seen.Add(Place()),
        ], takesKeys: true)));
        // After 0.2 seconds the key's answer may still be under way, so the place is the old one.
        // After 0.4 it has moved on. The last text came without a key, so there was nothing to
        // wait for and the place moves by the next deed.
        Assert.Equal(seen[0], seen[1]);
        Assert.True(seen[2] > seen[1]);
        Assert.True(seen[3] > seen[2]);

        // Calls SeeKey through an unmanaged function pointer, the way native code would. The key
        // lives on this method's stack, so its address holds only during the call.
        static unsafe void PressKey()
        {
            var key = new X11Key { Type = X11Key.Press, Code = 42 };
            ((delegate* unmanaged[Cdecl]<nint, nint, SDLBool>)&Window.SeeKey)(0, (nint)(&key));
        }

        // Reads back the area that SDL was given for text input; its left edge follows the caret.
        static unsafe int Place()
        {
            using var windows = SDL_GetWindows()!;
            SDL_Rect area;
            SDL_GetTextInputArea(windows[0], &area, null);
            return area.x;
        }
    }

    [Fact]
    public void Text_input_ends_soon_after_the_last_field_was_left()
    {
        // A deed comes every second frame, so at 0.04 seconds they are 0.08 apart. The second look
        // comes 0.16 seconds after the field was left and must still find text input on, for the
        // late answer; the third comes after 0.32 and must find it off.
        var (field, seen) = (new TextField(new(20)), new List<bool>());
        Assert.Equal(0, Run(new Visitor(0.04f,
        [
            () =>
            {
                Scenes.Add(new Canvas { With = { field } });
                field.Edit();
            },
            () => seen.Add(TakesText()),
            field.EndEdit,
            () => Compose("글"u8), // a late answer
            () => seen.Add(TakesText()),
            () => Compose("자"u8), // a key that is meant for the game
            () => seen.Add(TakesText()),
        ], takesKeys: true)));
        Assert.Equal([true, true, false], seen);

        static unsafe bool TakesText()
        {
            using var windows = SDL_GetWindows()!;
            return SDL_TextInputActive(windows[0]);
        }
    }

    /// <summary>
    /// Goes straight to SDL, so that to the engine it looks like the player's doing; Window.Resize
    /// stands for a tool's.
    /// </summary>
    static unsafe void Move(int x, int y, int width, int height)
    {
        using var windows = SDL_GetWindows()!;
        SDL_SetWindowPosition(windows[0], x, y);
        SDL_SetWindowSize(windows[0], width, height);
    }

    /// <summary>Until the system repeats it. Alt is let go first.</summary>
    static void Hold(SDL_Keycode key, SDL_Keymod with = 0)
    {
        // The first press may switch the window's mode, the repeat after it must not switch it
        // back.
        Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = key, mod = with } });
        Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = key, mod = with, repeat = true } });
        // With Alt up, the key that still repeats is a plain one. It must neither act on the
        // window nor reach the game, which Visitor checks in every frame.
        Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = key, repeat = true } });
        Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_UP, key = key } });
    }

    static int Run(Setup game)
    {
        // The dummy driver needs no display, so the tests also run on a machine without one.
        Choose(SDL_HINT_VIDEO_DRIVER, "dummy"u8);
        // No driver has this name, so there is no sound at the start. Player names a real one
        // later to see the sound come back.
        Choose(SDL_HINT_AUDIO_DRIVER, "none yet"u8);
        return Window.Run(game);
    }

    /// <summary>Also where the environment has chosen another one.</summary>
    static void Choose(ReadOnlySpan<byte> hint, ReadOnlySpan<byte> driver) =>
        SDL_SetHintWithPriority(hint, driver, SDL_HintPriority.SDL_HINT_OVERRIDE);

    /// <summary>
    /// SDL copies the event into its queue, so the address of a parameter will do. The window takes
    /// it out when it next reads the queue, not during this call.
    /// </summary>
    static unsafe void Tell(SDL_Event item) => SDL_PushEvent(&item);

    /// <param name="text">A literal: it stays where it is.</param>
    static unsafe void Type(ReadOnlySpan<byte> text)
    {
        fixed (byte* letters = text)
            Tell(new() { text = new() { type = SDL_EventType.SDL_EVENT_TEXT_INPUT, text = letters } });
    }

    /// <summary>
    /// Here too the text has to be a literal, since the event carries only its address and is read
    /// after the pin has ended. The compiler puts a zero byte behind a literal, which ends the text
    /// for SDL. An empty composition is written "\0", because pinning an empty span gives a null
    /// pointer.
    /// </summary>
    static unsafe void Compose(ReadOnlySpan<byte> text)
    {
        fixed (byte* letters = text)
            Tell(new() { edit = new() { type = SDL_EventType.SDL_EVENT_TEXT_EDITING, text = letters } });
    }

    /// <summary>Does one thing in every second frame, and leaves.</summary>
    /// <param name="pace">Seconds that a frame lasts.</param>
    /// <param name="takesKeys">Otherwise all of them are meant for the window.</param>
    sealed class Visitor(float pace, Action[] deeds, bool takesKeys = false) : Setup
    {
        int frames;

        public override string Name => "Test";

        public override void OpenFirstScene() { }

        /// <summary>
        /// Passes the chosen pace on in place of the measured time, so that delays come out the
        /// same on a slow machine.
        /// </summary>
        internal override void Step(float seconds)
        {
            App.Step(pace);
            Assert.True(takesKeys || !(Input.AnyHeld || Input.AnyWentDown), "The game has seen a key that was meant for the window.");
            // Deed n runs in frame 2n, after the engine's own step. Two deeds run in frames 2 and
            // 4, and the game quits in frame 6. The frame between them lets the window handle the
            // events of one deed before the next looks at the result.
            if (++frames / 2 is var next && next > deeds.Length)
                App.Quit();
            else if (frames % 2 == 0)
                deeds[next - 1]();
        }
    }

    sealed class Script : Setup
    {
        public List<string> Said { get; } = [];

        public override string Name => "Test";

        /// <summary>
        /// The handlers and Player share one list, which is what puts their lines in order.
        /// </summary>
        public override void OpenFirstScene()
        {
            Log.ToConsole = false;
            App.Paused.Add(paused => Said.Add($"paused {paused}"));
            App.Quitting.Add(code => Said.Add($"quit {code}"));
            Scenes.Current.Add(new Player(Said));
        }
    }

    /// <summary>
    /// Each frame first notes what the events of the frame before have done, then pushes the next
    /// ones. A case therefore can't be moved or removed without the one that follows it.
    /// </summary>
    sealed class Player(List<string> said) : Component
    {
        protected internal override void OnFrame()
        {
            switch (Clock.Frame)
            {
                case 1:
                    said.Add("first frame");
                    if (TakesAnyShape())
                        said.Add("any shape");
                    if (SDL_ScreenSaverEnabled())
                        said.Add("the display may sleep");
                    Tell(new() { button = new() { type = SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN, button = 1, x = 3, y = Screen.Height - 5 } });
                    break;
                case 2:
                    // SDL counts y from the top, the engine from the bottom: a click at
                    // Screen.Height - 5 arrives as 5.
                    if (Input.IsHeld(MouseButton.Left) && Input.Pointer == new Vector2(3, 5))
                        said.Add("held at the lower left");
                    // No release of the button is pushed. Losing the focus alone has to let it go,
                    // which the next frame checks.
                    Tell(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST } });
                    Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_DOWN, key = SDL_Keycode.SDLK_ESCAPE } });
                    Tell(new() { key = new() { type = SDL_EventType.SDL_EVENT_KEY_UP, key = SDL_Keycode.SDLK_ESCAPE } });
                    break;
                case 3:
                    if (!Input.IsHeld(MouseButton.Left))
                        said.Add("let go");
                    if (Input.WentBack)
                        said.Add("back");
                    // Takes effect at once: the new drawing surface is looked at within this same
                    // frame.
                    Window.Resize(300, 400);
                    if (Renderer.Target is { Handle: not 0, DeviceClipBounds: { Width: 300, Height: 400 } })
                        said.Add("drawn in the new size");
                    else
                        Renderer.Target = null; // drawing on a surface that is gone would take all tests along
                    Tell(new() { tfinger = new() { type = SDL_EventType.SDL_EVENT_FINGER_CANCELED, touchID = SDL_MOUSE_TOUCHID } });
                    // A minimized window pauses the game and has nothing to draw on, yet frames go
                    // on: the next one finds no target.
                    Tell(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED } });
                    break;
                case 4:
                    if (Input.IsHeld(MouseButton.Left))
                        said.Add("held anew");
                    if (Renderer.Target is null)
                        said.Add("a frame without a picture");
                    Tell(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_RESTORED } });
                    break;
                case 5:
                    // Silent is what's expected here, as no driver was found at the start.
                    said.Add(Sounds.HasDevice ? "heard" : "silent");
                    Tell(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_OCCLUDED } });
                    break;
                case 6:
                    Tell(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_EXPOSED } });
                    // The driver has to be named before the event, which makes the engine try for
                    // a device again.
                    Choose(SDL_HINT_AUDIO_DRIVER, "dummy"u8);
                    Tell(new() { adevice = new() { type = SDL_EventType.SDL_EVENT_AUDIO_DEVICE_ADDED } });
                    break;
                case 7:
                    said.Add(Sounds.HasDevice ? "heard" : "silent");
                    // The quit is handled before the next frame is counted, so the frame is still
                    // 7 and the closing is cancelled. The same handler lets the quit from frame 9
                    // through.
                    App.Closing.Add(static closing => closing.Cancel = Clock.Frame == 7);
                    Tell(new() { quit = new() { type = SDL_EventType.SDL_EVENT_QUIT } });
                    break;
                case 8:
                    Sounds.Close(); // as after a start at which the device was busy
                    // Coming back to the window must open the device again, which frame 9 hears.
                    Tell(new() { window = new() { type = SDL_EventType.SDL_EVENT_WINDOW_FOCUS_GAINED } });
                    break;
                case 9: // the one that follows a quit always runs
                    said.Add(Sounds.HasDevice ? "heard" : "silent");
                    said.Add("kept open");
                    Tell(new() { quit = new() { type = SDL_EventType.SDL_EVENT_QUIT } });
                    break;
            }
        }

        static unsafe bool TakesAnyShape()
        {
            using var windows = SDL_GetWindows()!;
            float narrowest, widest;
            // SDL gives 0 for a limit that isn't set, so two zeros mean that the player may pull
            // the window into any shape.
            return SDL_GetWindowAspectRatio(windows[0], &narrowest, &widest) && (narrowest, widest) == (0, 0);
        }
    }
}
