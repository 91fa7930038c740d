using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

// The system sends text, and shows its input method, only while a field takes it.
unsafe partial class Window
{
    /// <summary>
    /// Text input goes on for so long after the last field was left. On X11 the input method answers a little later than it is asked;
    /// an answer that nobody takes would let the first key of the next text pass it by.
    /// </summary>
    const float LastAnswers = 0.3f;

    const int LettersOnly = 0;

    static Rect? typedAt;
    static double typedUntil;

    /// <summary>What the input method is working on.</summary>
    static string composing = "";

    /// <summary>What the field has of it already, should it be delivered after all.</summary>
    static string kept = "";

    /// <summary>What it was working on until a moment ago, and has not delivered.</summary>
    static string ended = "";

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

        if (area is { } caret)
            TypeAt(caret);
        else if (SDL_TextInputActive(window) && Clock.UnscaledTime > typedUntil)
            SDL_StopTextInput(window);
        typedAt = area;
    }

    static void TypeAt(Rect caret)
    {
        typedUntil = Clock.UnscaledTime + LastAnswers;
        if (caret != typedAt)
        {
            var place = ToSystem(caret);
            SDL_SetTextInputArea(window, &place, 0);
        }
        if (!SDL_TextInputActive(window))
            SDL_StartTextInput(window);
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
        kept = composing = ended = "";
    }

    static void Compose(string text)
    {
        if (text.Length > 0)
            kept = "";
        (ended, composing) = (text.Length > 0 ? "" : composing, text);
        Input.Compose(text);
    }

    /// <summary>Control and Alt end a Korean syllable. X11 delivers it, but SDL takes that for a shortcut and drops it.</summary>
    static void KeyDown(Key key)
    {
        kept = "";
        Keep(key is >= Key.LeftControl and <= Key.RightAlt ? ended : "");
        Input.KeyDown(key);
    }

    /// <summary>Types what the input method has ended, or will, though SDL won't tell.</summary>
    static void Keep(string text)
    {
        if (text.Length == 0)
            return;
        Input.Type(text);
        (kept, composing, ended) = (text, "", "");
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
