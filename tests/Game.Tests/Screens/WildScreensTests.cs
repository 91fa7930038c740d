/*
 * Plays random input, resizes, popup calls and page changes against the game, while the hooks of
 * the screens ask for more or throw. Each round lets this run for 100 steps, then silences the
 * hooks, waits in Rest until the locks are free, and presses escape down to the page. Only then
 * are the tasks, listeners and scene objects counted, since before that a change could still be
 * under way. The seed fixes the sequence of random numbers, so a failing run can be repeated.
 */
namespace Cellora.Game.Tests;

/// <summary>Ten thousand steps of a player and a game that know no manners.</summary>
public class WildScreensTests : ScreensTest
{
    const int Rounds = 25;
    const int StepsInRound = 100;

    readonly List<Task> answers = [];
    Random luck = null!;

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(3)]
    [InlineData(4)]
    public void Whatever_happens_no_lock_stays_the_back_key_reaches_the_top_and_nothing_is_left_over(int seed)
    {
        AllowErrors("a hook gave up");
        luck = new(seed);
        GoTo("One");
        for (var round = 0; round < Rounds; round++)
        {
            OnHook = Misbehave;
            for (var i = 0; i < StepsInRound; i++)
                DoAnything();
            // Without this the hooks would go on asking for popups while Rest waits for quiet.
            OnHook = null;
            Rest();
            BackOutToThePage();

            Assert.All(answers, answer => Assert.True(answer.IsCompleted));
            Assert.Equal([PageManager.CurrentPage], EscapeButtonHandler.Instance.Listeners);
            Assert.Equal(PageManager.CurrentPage, Assert.Single(Scenes.FindAll<ScreenHandler>()) as IPageHandler);
            // Inactive popups are counted too, so one that was hidden but never removed makes the
            // numbers differ.
            Assert.Equal(PopupManager.GetPopupCount(), Scenes.FindAll<PopupHandler>(inactive: true).Count);
            Assert.Empty(Scenes.FindAll<Cover>());
        }
    }

    void Misbehave(string hook)
    {
        // The two draws are separate, so a hook may ask for something and then throw as well.
        // Escape hooks never throw here.
        if (luck.Next(8) == 0)
            Ask();
        if (luck.Next(8) == 0 && !hook.Contains("escape"))
            throw new InvalidOperationException("a hook gave up");
    }

    void DoAnything()
    {
        switch (luck.Next(8))
        {
            case 0: PressEscape(); break;
            case 1: Screen.Resize(luck.Next(300, 1600), luck.Next(400, 1400)); break;
            // Three draws in eight let up to a quarter of a second pass, and three others go to
            // Ask.
            case 2 or 3 or 4: Step(luck.NextSingle() / 4); break;
            default: Ask(); break;
        }
    }

    void Ask()
    {
        var popup = Popups[luck.Next(Popups.Length)];
        switch (luck.Next(15))
        {
            case 0 or 1 or 2: answers.Add(PopupManager.ShowAsync(popup)); break;
            case 3 or 4: answers.Add(PopupManager.QueueAsync(popup)); break;
            // The callback misbehaves like a hook, and does nothing once OnHook is null.
            case 5: PopupManager.Queue(popup, null, _ => OnHook?.Invoke("callback")); break;
            case 6: PopupManager.Close(); break;
            case 7: PopupManager.CloseByName(popup); break;
            case 8: PopupManager.CloseImmediate(); break;
            case 9: PopupManager.CloseAll(); break;
            case 10: BlockPopupTransition.CloseThenShow(popup); break;
            case 11: Scene.TransitionName = luck.Next(2) == 0 ? "Fade" : "HexagonSpotlight"; break;
            case 12: Device.PrefersLessMotion = luck.Next(4) == 0; break;
            case 13: PopupManager.CloseAllImmediate(); break;
            default: SceneBridge.ChangeTo(Pages[luck.Next(Pages.Length)]); break;
        }
    }

    /// <summary>Until some frames in a row find no lock: a popup may be waiting for the first free one.</summary>
    void Rest()
    {
        // One held frame sets the count back to zero. The limit of 500 frames at 0.2 s allows 100
        // seconds.
        for (var (frames, free) = (0, 0); free < 3; frames++)
        {
            Assert.True(frames < 500, "A lock is still held.");
            Step(0.2f);
            free = IsFree ? free + 1 : 0;
        }
    }

    void BackOutToThePage()
    {
        // The last press goes to the page itself: with two popups open and none waiting, there are
        // three presses. Rest runs after each one.
        for (var wasPopup = true; wasPopup; Rest())
        {
            wasPopup = PopupManager.CurrentPopup is not null;
            var top = PopupManager.CurrentPopup?.GetName() ?? SceneBridge.CurrentSceneName();
            Story.Clear();
            PressEscape();
            // Exactly one screen may answer, and it must be the one that was on top before the
            // press.
            Assert.Equal([$"{top} escape"], Story.Where(line => line.Contains("escape")));
        }
    }
}
