namespace Cellora.Settings;

/// <summary>The picture of a notice that the server was not reached.</summary>
static class OfflineCard
{
    /// <param name="title">Of the card.</param>
    /// <param name="closed">What the close button does; without it there is none.</param>
    /// <param name="message">Stands below the crossed-out cloud.</param>
    /// <param name="ok">What the one button does.</param>
    public static PopupFrame Of(string title, Action? closed, Label message, Action ok) => new(title, 544)
    {
        Closed = closed,
        Body =
        {
            Spacing = 24,
            With =
            {
                new Icon("icon_offline", 96, Palette.Umber), message, new HexButton(ButtonLook.Amber, "OK") { Clicked = ok },
            },
        },
    };
}
