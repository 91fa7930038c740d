using Cellora.Net;

namespace Cellora.Settings;

/// <summary>Shows only with the built-in server, whose copy is lost together with the device's.</summary>
sealed class LocalServerNote : Field
{
    public const string Caption = "On this computer only";

    public LocalServerNote()
    {
        (Active, Height) = (Addresses.IsServerBuiltIn, 56);
        Add(new Icon("icon_info", 28, Palette.Umber));
        Add(new Label($"{Caption}: it is no backup.", Fonts.Caption) { Color = Palette.Umber });
    }
}
