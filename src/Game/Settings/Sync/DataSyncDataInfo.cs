/*
 * Draws a card for one copy of the progress, in a tall or a wide arrangement chosen once in the
 * constructor. The labels are fields shared by both arrangements, so SetTitle and SetData work the
 * same way whichever was built, and either can be called again to overwrite what is shown.
 */
using Cellora.CloudSave;

namespace Cellora.Settings;

/// <summary>One copy of the progress at a glance: where it lies, its stars and its coins.</summary>
[Guarded]
sealed class DataSyncDataInfo : Panel
{
    public const string DeviceTitle = "Device";
    public const string ServerTitle = "Server";

    readonly Icon place = new("icon_device", 60, Palette.Slate);
    readonly Label txtTitle = new("", Fonts.Title) { Color = Palette.Slate };
    readonly Label txtLevel = Figure();
    readonly Label txtCoin = Figure();

    /// <param name="isWide">The figures stand beside the title, not below it.</param>
    public DataSyncDataInfo(bool isWide = false)
    {
        (Surface, Padding, Spacing) = (Surface.Field, isWide ? new(24, 16, 16, 16) : new(16, 22, 16, 26), 14);
        Add(isWide ? Wide() : Tall());
    }

    /// <summary>
    /// The figure after "Lv" is the star count, not a level number: 12 stars read "Lv 12".
    /// </summary>
    public void SetData(UserGameData data) =>
        (txtLevel.Text, txtCoin.Text) = (FormattableString.Invariant($"Lv {data.starCount}"), Digits.Group(data.coinCount));

    /// <summary>
    /// The title also picks the icon: only the exact ServerTitle gives the cloud, and any other
    /// text gives the device.
    /// </summary>
    public void SetTitle(string title) =>
        (txtTitle.Text, place.Picture) = (title, title == ServerTitle ? "icon_cloud" : "icon_device");

    Column Tall() => new()
    {
        Spacing = 14, Align = Align.Top,
        With = { place, txtTitle, new Plate(Palette.Sand) { Size = new(224, 2) }, Figures(168) },
    };

    /// <summary>
    /// The empty growing element takes up the spare width and so pushes the divider and the figures
    /// to the far end.
    /// </summary>
    Row Wide() => new()
    {
        Spacing = 20,
        With = { place, txtTitle, new Element { Grows = true }, new Plate(Palette.Sand) { Size = new(2, 96) }, Figures(204) },
    };

    Column Figures(float width) => new()
    {
        Width = width, Spacing = 12,
        With =
        {
            new Row { Spacing = 14, With = { new Icon("star", 42), txtLevel } },
            new Row { Spacing = 14, With = { new Icon("coin", 42), txtCoin } },
        },
    };

    /// <summary>
    /// Static because field initialisers call it, and those cannot use instance methods.
    /// </summary>
    static Label Figure() => new("", Fonts.Name) { Fit = Fit.Shrink, Color = Palette.Slate };
}
