/*
 * Shows a fixed notice with an icon, a text and an OK button, and takes no data when it is
 * entered. OK is wired to OnEscape, so both ways out end in the same Close, and whatever is added
 * to OnEscape happens for the button too.
 */
namespace Cellora.Flow;

/// <summary>Tells players of an earlier version that the cloud save has moved.</summary>
[Guarded]
sealed class DataSyncNoticePopupHandler : PopupHandler
{
    public const string PopupName = "DataSyncNoticePopup";

    public override void OnEscape() => Close();

    protected override SceneObject Layout() => new PopupFrame("Cloud save has moved", 544)
    {
        Body =
        {
            Spacing = 32,
            With =
            {
                new Icon("icon_cloud", 96, Palette.Lagoon),
                new Label("Your progress is safe. To keep it in the cloud, connect again in the settings.", Fonts.Body)
                {
                    Wraps = true, Color = Palette.Slate,
                },
                new HexButton(ButtonLook.Amber, "OK") { Clicked = OnEscape },
            },
        },
    };
}
