/*
 * Asks for an age in two games at once and checks that typing and answers stay apart. The second
 * game opens its question first and holds it open until the first has answered 42, then dismisses
 * its own.
 */
using System.Globalization;

namespace Cellora.Playing;

/// <summary>
/// Two copies of the game on one machine: each has its own keyboard and remembers its own answers, also the next day.
/// </summary>
sealed class TwoDesks : Journey
{
    const string Key = "two_desks_age";

    protected override void Prepare()
    {
        SkipWelcome();
        // A known start value, by which the second game can tell that the other's 42 has not
        // reached it.
        Preferences.Set(Key, 1);
    }

    protected override async Task Play()
    {
        var second = StartSecondGame(Refuse);
        await Hear("second is asked");
        var answer = Ask();
        await Type("42");
        await Photograph("typed");
        await Click("OK");
        await WaitUntil(() => answer.IsCompleted);
        Preferences.Set(Key, await answer ?? 0);
        // Round-trip format keeps the time exact and marked as UTC for NextDay.
        Tell("first has answered", Clock.UtcNow.ToString("O", CultureInfo.InvariantCulture));
        await second;
        RestartInto(NextDay, daysLater: 1);
    }

    async Task Refuse()
    {
        var answer = Ask();
        Tell("second is asked");
        await Hear("first has answered");
        Check(!Sight.Texts.Contains("42") && Preferences.GetInt(Key) == 1);
        await Photograph("second-game");
        await PressEscape(); // out of the field
        await PressEscape();
        await WaitUntil(() => answer.IsCompleted);
        Check(await answer is null);
    }

    async Task NextDay()
    {
        var answered = DateTime.Parse(await Hear("first has answered"),
            CultureInfo.InvariantCulture, DateTimeStyles.RoundtripKind);
        // Days counts whole days: 1 day and 3 minutes gives 1.
        Check((Clock.UtcNow - answered).Days == 1);
        Check(Preferences.GetInt(Key) == 42);
    }

    static Task<int?> Ask()
    {
        var answer = new TaskCompletionSource<int?>();
        // Turns the callback into a task; a dismissed question yields null.
        NativeInterface.ShowAlertWithNumberInput("Age", "How old are you?", "OK", answer.SetResult);
        return answer.Task;
    }
}
