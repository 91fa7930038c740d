using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

// Writing into text fields.
unsafe partial class Window
{
    static Rect? textArea;

    /// <summary>
    /// The line that is being written, in pixels of the screen; nothing when no text field is active. Typed and composed text only
    /// arrives meanwhile, and input methods put their list of candidates beside it.
    /// </summary>
    public static Rect? TextArea
    {
        get => textArea;
        set
        {
            if (textArea == value)
                return;

            textArea = value;
            if (window is null)
                return;
            if (value is not { } area)
            {
                SDL_StopTextInput(window);
                return;
            }

            var density = Screen.Density;
            var place = new SDL_Rect
            {
                x = (int)(area.Left / density),
                y = (int)((Screen.Height - area.Top) / density),
                w = (int)(area.Width / density),
                h = (int)(area.Height / density),
            };
            SDL_SetTextInputArea(window, &place, 0);
            SDL_StartTextInput(window);
        }
    }
}
