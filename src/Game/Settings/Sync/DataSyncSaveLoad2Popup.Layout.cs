/*
 * Lays out the device's copy on the left and the cloud's on the right, with the arrows between
 * them and one button below. The fields start blank or neutral, and OnWillEnter fills in the times
 * and the button's text.
 */
namespace Cellora.Settings;

partial class DataSyncSaveLoad2PopupHandler
{
    /// <summary>
    /// Both arrows sit in the row, and OnWillEnter leaves one active: this one for a save, from
    /// device to cloud, the other for a load.
    /// </summary>
    readonly Icon saveArrow = new("icon_next", 40, Palette.Lagoon);
    readonly Icon loadArrow = new("icon_back", 40, Palette.Lagoon);
    readonly Label deviceTime = new("", Fonts.Caption) { Wraps = true, Color = Palette.Slate };
    readonly Label cloudTime = new("", Fonts.Caption) { Wraps = true, Color = Palette.Slate };
    readonly HexButton action = new(ButtonLook.Amber, "Save");

    protected override SceneObject Layout() => new PopupFrame("Cloud save")
    {
        Closed = OnClickClose,
        Body =
        {
            Spacing = 24,
            With =
            {
                new Row
                {
                    Spacing = 8, With = { Copy("icon_device", deviceTime), saveArrow, loadArrow, Copy("icon_cloud", cloudTime) },
                },
                action,
            },
        },
    };

    static Panel Copy(string icon, Label summary) => new()
    {
        Size = new(236, 196), Surface = Surface.Field, Padding = new(8, 16, 8, 20),
        With = { new Icon(icon, 60, Palette.Slate), summary },
    };
}
