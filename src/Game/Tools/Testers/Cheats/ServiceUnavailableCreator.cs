/*
 * Ties a tab title to the class name of its view.
 */
namespace Cellora.Tools;

sealed class ServiceUnavailableCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "503 Maintenance";

    public string GetViewName() => nameof(ServiceUnavailableCheatView);
}
