using System.Runtime.CompilerServices;
using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

// The system sends text, and shows its input method, only while a field takes it.
unsafe partial class Window
{
    /// <summary>
    /// On X11 the input method answers later than it is asked, hardly ever by more than this. Text input goes on for so long after
    /// the last field was left: an answer that nobody takes would let the first key of the next text pass it by.
    /// </summary>
    const float LastAnswers = 0.3f;

    const int LettersOnly = 0;

    static Rect? typedAt;
    static double typedUntil;

    /// <summary>
    /// When X11 last told of a key, in real time: on a busy machine the input method still answers some frames later, and frames
    /// are long.
    /// </summary>
    static double keyTime = double.NegativeInfinity;

    /// <summary>What the input method is working on.</summary>
    static string composing = "";

    /// <summary>What the field has of it already, should it be delivered after all.</summary>
    static string kept = "";

    /// <summary>Where the system's language knows only plain letters, SDL would crash at the first other one.</summary>
    static bool CanCompose()
    {
        const int encoding = 14;
        if (!OperatingSystem.IsLinux())
            return true;
        SetLanguage(LettersOnly, "");
        var isUnicode = Marshal.PtrToStringUTF8(AskLanguage(encoding)) == "UTF-8";
        SetLanguage(LettersOnly, "C");
        return isUnicode;
    }

    /// <summary>
    /// X11 counts the letters that are being composed in the language of the process, which is none until somebody sets it. At "tか"
    /// it would then count for ever, and the game stand still. The window has its title by now: other programs look for it as it is.
    /// </summary>
    static void SpeakLikeTheSystem()
    {
        if (OperatingSystem.IsLinux())
            SetLanguage(LettersOnly, "");
    }

    static void FollowTyping()
    {
        var area = Input.TextArea;
        if (TextField.TookComposition || (area is null && composing.Length > 0))
            EndComposition();

        if (area is not null)
            typedUntil = Clock.UnscaledTime + LastAnswers;
        var isActive = SDL_TextInputActive(window);
        if (area is not null && !isActive)
            SDL_StartTextInput(window);
        else if (isActive && Clock.UnscaledTime > typedUntil)
            SDL_StopTextInput(window);
        typedAt = area;
    }

    /// <summary>
    /// Not while the last key may still be answered. X11 waits until the input method has noted the place, and what that says
    /// meanwhile arrives in reverse: Enter before the syllable that it ends.
    /// </summary>
    static void TellPlace()
    {
        if (Clock.RealTime - keyTime > LastAnswers && typedAt is { } caret)
        {
            SDL_Rect place = ToSystem(caret), told;
            SDL_GetTextInputArea(window, &told, null);
            if (!SDL_RectsEqual(&place, &told))
                SDL_SetTextInputArea(window, &place, 0);
        }
    }

    /// <summary>
    /// For a text that the field has already, or that has no field. A new start ends it everywhere; SDL's own call for that does nothing
    /// on X11 and on a Mac.
    /// </summary>
    static void EndComposition()
    {
        (kept, composing, TextField.TookComposition) = (composing, "", false);
        SDL_StopTextInput(window);
        SDL_StartTextInput(window);
    }

    static void Type(string text)
    {
        if (text != kept)
            Input.Type(text);
        kept = composing = "";
    }

    static void Compose(string text)
    {
        if (text.Length > 0)
            kept = "";
        composing = text;
        Input.Compose(text);
    }

    static void KeyDown(Key key)
    {
        kept = "";
        Input.KeyDown(key);
    }

    /// <summary>Types what the input method is working on, for a window that loses the focus: SDL won't tell how it ends.</summary>
    static void KeepComposed()
    {
        if (composing.Length == 0)
            return;
        Input.Type(composing);
        (kept, composing) = (composing, "");
    }

    /// <summary>
    /// Sees each press before the input method does. What that delivers comes as a press of a key without a code; so does the Korean
    /// syllable that Control or Alt ends. But SDL knows already that these are held, and would drop the syllable as a shortcut.
    /// </summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    internal static SDLBool SeeKey(nint _, nint item)
    {
        var key = *(X11Key*)item;
        if (key.Type == X11Key.Press)
            keyTime = Clock.RealTime;
        if (key is { Type: X11Key.Press, Code: 0 })
            SDL_SetModState(SDL_GetModState() & ~(SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT));
        return true;
    }

    [LibraryImport("libc", EntryPoint = "setlocale", StringMarshalling = StringMarshalling.Utf8)]
    private static partial nint SetLanguage(int category, string name);

    [LibraryImport("libc", EntryPoint = "nl_langinfo")]
    private static partial nint AskLanguage(int item);

    /// <summary>The system counts points from the upper left corner, the game pixels from the lower left one.</summary>
    static SDL_Rect ToSystem(Rect area) => new()
    {
        x = (int)(area.Left / Screen.Density),
        y = (int)((Screen.Height - area.Top) / Screen.Density),
        w = (int)MathF.Ceiling(area.Width / Screen.Density),
        h = (int)MathF.Ceiling(area.Height / Screen.Density),
    };
}
