/*
 * Builds the connect popup: a picture of two devices sharing a cloud, an explanation, and the
 * button that starts the sign-in by sync code. The explanation depends on
 * Addresses.IsServerBuiltIn, because a code is of no use to another copy when each has its own
 * server.
 */
using Cellora.Account;
using Cellora.Net;

namespace Cellora.Settings;

partial class DataSyncConnectPopupHandler
{
    /// <summary>
    /// Null until Layout has assigned it. OnWillEnter sets its Active flag, so the layout must be
    /// built before the popup is entered.
    /// </summary>
    HexButton syncCodeButton = null!;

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
                    Spacing = 32, Align = Align.Center,
                    With =
                    {
                        new Icon("icon_device", 72, Palette.Slate),
                        new Icon("icon_cloud", 120, Palette.Lagoon),
                        new Icon("icon_device", 72, Palette.Slate),
                    },
                },
                Centred(Addresses.IsServerBuiltIn
                    ? "The server is built into this game, so no other copy of Cellora knows its codes. The README says how two copies "
                        + "share a server."
                    : "With a code your stars, coins and finished quests follow you to another copy of Cellora."),
                new LocalServerNote(),
                (syncCodeButton = new HexButton(ButtonLook.Amber, "Sync code")
                {
                    Width = 360, Clicked = () => OnClickConnect(SyncCodeSignIn.LoginType).Forget(),
                }),
            },
        },
    };
}
