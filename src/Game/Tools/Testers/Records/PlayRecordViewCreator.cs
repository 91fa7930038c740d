/*
 * Describes the panel's tab for play records, whose view comes from the PlayRecordView template.
 */
namespace Cellora.Tools;

sealed class PlayRecordViewCreator : ICheatPadViewCreator
{
    public string GetTabTitle() => "PlayRecord";

    public string GetViewName() => nameof(PlayRecordView);
}
