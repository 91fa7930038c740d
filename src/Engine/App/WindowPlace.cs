using System.Drawing;

namespace Cellora.Engine;

/// <summary>How the window stands on the player's displays, in points of the system; y points down.</summary>
/// <param name="Area">While it is neither maximised nor full screen.</param>
readonly record struct WindowPlace(Rectangle Area, bool IsMaximised = false, bool IsFullScreen = false)
{
    /// <summary>The first time it has the shape of a phone.</summary>
    const float Shape = 640 / 1280f;

    /// <summary>
    /// On a low display it is broader, so that texts and buttons are larger. In a window still broader they take the height that board
    /// and tray need.
    /// </summary>
    const float BroadestShape = 0.575f;

    /// <summary>In a narrower window its texts are hard to read.</summary>
    const float ReadableWidth = 480;

    /// <summary>The rest is for its title bar, and for a look at the desktop.</summary>
    public const float PartOfDisplay = 0.9f;

    const string Key = "Window.";

    /// <summary>As the last run has left it; without any size when there was none.</summary>
    public static WindowPlace Kept => new(
        new(Preferences.GetInt(Key + "X"), Preferences.GetInt(Key + "Y"), Preferences.GetInt(Key + "Width"), Preferences.GetInt(Key + "Height")),
        Preferences.GetInt(Key + "Maximised") != 0,
        Preferences.GetInt(Key + "FullScreen") != 0);

    /// <summary>Of a window that nobody has sized yet.</summary>
    /// <param name="room">What the system's bars leave free of the display.</param>
    /// <param name="scale">How much larger than usual the system wants things there.</param>
    public static Size FirstSize(Size room, float scale)
    {
        var height = Math.Min(room.Height * PartOfDisplay, room.Width / Shape);
        var width = Math.Clamp(ReadableWidth * scale, height * Shape, Math.Min(height * BroadestShape, room.Width));
        return new((int)width, (int)height);
    }

    /// <summary>
    /// The same area, or the middle of the first display where its title bar would be out of reach. None where it has no room.
    /// </summary>
    /// <param name="rooms">What the system's bars leave free of each display.</param>
    public Rectangle? FindArea(params Rectangle[] rooms)
    {
        var title = new Point(Area.X + Area.Width / 2, Area.Y - 1); // the system draws it above
        var home = Array.Find(rooms, room => room.Contains(title));
        var room = home.IsEmpty ? rooms[0] : home;
        if (Area.Width <= 0 || Area.Height <= 0 || Area.Width > room.Width || Area.Height > room.Height)
            return null;
        return home.IsEmpty ? new(room.Location + (room.Size - Area.Size) / 2, Area.Size) : Area;
    }

    public void Keep()
    {
        Preferences.Set(Key + "X", Area.X);
        Preferences.Set(Key + "Y", Area.Y);
        Preferences.Set(Key + "Width", Area.Width);
        Preferences.Set(Key + "Height", Area.Height);
        Preferences.Set(Key + "Maximised", IsMaximised ? 1 : 0);
        Preferences.Set(Key + "FullScreen", IsFullScreen ? 1 : 0);
    }
}
