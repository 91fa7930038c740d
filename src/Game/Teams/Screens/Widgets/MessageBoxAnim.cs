namespace Cellora.Teams;

/// <summary>The kit's <see cref="Toast"/>, as the team screens call it.</summary>
[Guarded]
static class MessageBoxAnim
{
    public static bool isShowing => Scenes.Find<Toast>() is not null;

    /// <param name="message">Plain text.</param>
    /// <param name="durationMilliseconds">Between its coming and its going.</param>
    /// <param name="y">Above its usual place. It never leaves the window.</param>
    /// <param name="daily">It tells of something in the inbox, and shows a letter.</param>
    public static void Show(string message, int durationMilliseconds = 2500, float y = 0, bool daily = false)
    {
        var toast = Toast.Show(message, durationMilliseconds / 1000f);
        if (daily)
            toast.Add(new Icon("icon_mail", 36, Palette.Mist));
        toast.Y = Math.Min(toast.Y + y, 0);
        if (!Device.PrefersLessMotion)
            toast.PunchScale(0.05f, 0.2f).Unscaled();
    }
}
