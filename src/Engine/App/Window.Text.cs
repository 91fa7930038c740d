using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

// Writing into text fields: only then does the system compose text, and it puts its list of candidates beside the field.
unsafe partial class Window
{
    static Rect? textArea;

    static void FollowTextField()
    {
        Rect? area = null;
        if (TextField.Current is { } field)
            area = Rect.Between(field.ToScreen(field.Rect.Min), field.ToScreen(field.Rect.Max));
        if (textArea == area)
            return;

        if (area is not { } seen)
            SDL_StopTextInput(window);
        else
        {
            var density = Screen.Density;
            var place = new SDL_Rect
            {
                x = (int)(seen.Left / density),
                y = (int)((Screen.Height - seen.Top) / density),
                w = (int)(seen.Width / density),
                h = (int)(seen.Height / density),
            };
            SDL_SetTextInputArea(window, &place, 0);
            if (textArea is null)
                SDL_StartTextInput(window);
        }
        textArea = area;
    }
}
