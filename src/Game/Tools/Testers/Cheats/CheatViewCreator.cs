/*
 * Ties a tab title to the class name of its view.
 */
namespace Cellora.Tools;

sealed class CheatViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "Cheat";

    public string GetViewName() => nameof(CheatView);
}
