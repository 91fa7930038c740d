/*
 * Registers the team popups as screen templates, then, once the assemblies are loaded, adds a
 * social canvas whose condition is BandControl.IsActivate.
 */
using Cellora.Flow;

namespace Cellora.Teams;

sealed class TeamScreensSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<TeamInfoPopup>();
        ScreenTemplates.Add<TeamEditPopup>();
        ScreenTemplates.Add<SelectBadgePopup>();
        ScreenTemplates.Add<InputNamePopup>();
        ScreenTemplates.Add<CommonTwoButtonPopup>();
    }

    public override void AssembliesLoaded() => Director.AddSocialCanvas(static () => BandControl.IsActivate);
}
