using System.Diagnostics.CodeAnalysis;

namespace Cellora.Teams;

/// <summary>What is checked before the server is asked. A check that stops something also tells the player why.</summary>
static class TeamChecks
{
    public const int ShortestName = 3;
    public const string TooShortText = "At least three characters needed!";
    public const string BadNameText = "Invalid name. Please type another one.";

    /// <summary>Blanks and what nobody sees count as letters, but make no name by themselves.</summary>
    public static bool IsTooShort([NotNullWhen(false)] string? name) =>
        name.IsBlank() || name.Length < ShortestName;

    public static bool StopsForBadWords(Team team) =>
        Stops(BadWordFilter.IsContainBadWord(team.Name ?? ""), BadNameText)
        || Stops(BadWordFilter.IsContainBadWord(team.Description ?? ""), "Invalid description. Please type another one.");

    public static bool StopsForWaitingDay() => Stops(!CommonFunctions.IsAvailableJoin(),
        "You can create or join a team\nonly 24 hours after leaving one.\n" + CommonFunctions.GetLastDate());

    static bool Stops(bool isSo, string why)
    {
        if (isSo)
            MessageBoxAnim.Show(why);
        return isSo;
    }
}
