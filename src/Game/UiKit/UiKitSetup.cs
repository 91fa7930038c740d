/*
 * Registers two popup screens and the maker of the coin trail as templates, and starts the
 * resource cache before localization, ahead of the first scene.
 */
namespace Cellora;

sealed class UiKitSetup : FolderSetup
{
    public override void AddTemplates()
    {
        ScreenTemplates.Add<InstantMessagePopupHandler>();
        ScreenTemplates.Add<NoNetworkPopupHandler>();
        Templates.Add(CanvasCoinFlight.TrailTemplate, CanvasCoinFlight.MakeTrail);
    }

    public override void BeforeFirstScene()
    {
        ResourcesCacheHelper.InitializeAsync().Forget(); // done within the call
        LocalizationHelper.Initialize();
    }
}
