/*
 * Shows the tester's panel, mostly one tab for each sample. OpenTab does the shared work: it boots
 * the game as a tester, opens the panel and clicks the tab by its title. TesterCheatForm builds
 * its form without a game.
 */
using Cellora.Tools;

namespace Cellora.Gallery;

static class TesterSamples
{
    /// <summary>The booted game of a tester, whose panel is still closed.</summary>
    public static void StartAsTester(this SteppedGame game)
    {
        Profile.IsEnableCheat = true;
        game.StartForPlay();
    }

    [Sample]
    static void TesterMaintenance(SteppedGame game) => OpenTab(game, "503 Maintenance");

    [Sample]
    static void TesterCheats(SteppedGame game)
    {
        // The buttons stand for the methods marked with Cheat, and are registered before the panel
        // opens.
        CheatManager.Instance.AddCheatButtons(new ScreenWithCheats());
        OpenTab(game, "Cheat");
    }

    [Sample]
    static void TesterSolver(SteppedGame game) => OpenTab(game, "Solver");

    [Sample]
    static void TesterPlayRecord(SteppedGame game) => OpenTab(game, "PlayRecord");

    [Sample]
    static void TesterHotKeys(SteppedGame game) => OpenTab(game, "Hot keys");

    [Sample]
    static Column TesterCheatForm()
    {
        var form = new CheatFormAnimator().Layout(new Panel { new CheatPadInputField("100").Layout("Coins") });
        form.Width = 592;
        return form;
    }

    static void OpenTab(SteppedGame game, string title)
    {
        game.StartAsTester();
        CheatPadManager.Instance.OpenCheatPad();
        game.Click(title);
    }
}
