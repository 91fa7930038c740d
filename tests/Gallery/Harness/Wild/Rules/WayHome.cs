using Cellora.Flow;
using static Cellora.Gallery.WildEvent;

namespace Cellora.Gallery;

/// <summary>From wherever the player is, Escape leads to the title page, and that page is free.</summary>
static class WayHome
{
    const int MostSteps = 40;
    const string QuitQuestion = "ExitPopup";

    /// <summary>
    /// What must be answered on the way: Escape itself asks the first question, takes no terms as agreed, and an expired session
    /// only lets the player quit.
    /// </summary>
    static string? Answer => WildWatch.ScreenOnTop switch
    {
        "PlayExitPopup" => "Leave",
        "SessionExpired" => "Quit game",
        "Alert" when !Platform.IsTOSAgreed => "Agree",
        _ => null,
    };

    static bool IsAtTitle => WildWatch.ScreenOnTop == Director.TitlePage && Sight.Reach("Settings") is not null;

    /// <summary>It ends when the title page has asked whether to quit, and its buttons can be reached again.</summary>
    public static IEnumerable<WildEvent> Events()
    {
        var hasAsked = false;
        for (var steps = 0; !(hasAsked && IsAtTitle); steps++)
        {
            while (App.IsRunning && WildWatch.HeldLock is not null) // the watch sees to it that this ends
                yield return new Idle { Rest = 1 };
            if (steps == MostSteps)
                throw new WildFailure($"Escape does not lead from {WildWatch.ScreenOnTop} to a free title page.");

            hasAsked |= WildWatch.ScreenOnTop == QuitQuestion;
            yield return !App.IsRunning ? new Restart()
                : Answer is { } answer && Sight.Reach(answer) is { } point ? new Click(point, answer) { Rest = 1 }
                : new Press(Key.Escape) { Rest = 1 };
        }
    }
}
