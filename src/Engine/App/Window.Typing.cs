using SDL;
using static SDL.SDL3;

namespace Cellora.Engine;

// The system sends text, and shows its input method, only while a field takes it.
unsafe partial class Window
{
    static Rect? typedAt;

    static void FollowTyping()
    {
        if (TextField.TookComposition)
            SDL_ClearComposition(window);
        TextField.TookComposition = false;

        var area = Input.TextArea;
        if (area == typedAt)
            return;

        if (area is { } caret)
        {
            var place = ToSystem(caret);
            SDL_SetTextInputArea(window, &place, 0);
        }
        if (typedAt is null)
            SDL_StartTextInput(window);
        else if (area is null)
            SDL_StopTextInput(window);
        typedAt = area;
    }

    /// <summary>The system counts points from the upper left corner, the game pixels from the lower left one.</summary>
    static SDL_Rect ToSystem(Rect area) => new()
    {
        x = (int)(area.Left / Screen.Density),
        y = (int)((Screen.Height - area.Top) / Screen.Density),
        w = (int)MathF.Ceiling(area.Width / Screen.Density),
        h = (int)MathF.Ceiling(area.Height / Screen.Density),
    };
}
