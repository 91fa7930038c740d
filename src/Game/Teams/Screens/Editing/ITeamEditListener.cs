/*
 * Hears the name and description at each change, and also when Setup fills the form.
 */
namespace Cellora.Teams;

interface ITeamEditListener
{
    void OnChangedTeamName(string text);

    void OnChangedDescription(string text);
}
