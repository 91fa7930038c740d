using Cellora.Play;
using SDL;
using static SDL.SDL3;

namespace Cellora.Playing;

/// <summary>
/// A window at rest is not drawn. Whatever happens to it then, by the system or without any input, has to reach the screen.
/// </summary>
sealed class StillWindow : Journey
{
    static string Still => Path.Combine(Device.DataFolder, "still.miff");

    protected override void Prepare()
    {
        SkipWelcome();
        PlayHarness.SetLast(PlayHarness.Package("Novice"), 5);
    }

    protected override async Task Play()
    {
        await ReachTitle();
        await Click("Continue");
        await TurnDownOffersUntil(
            static () => PlaySceneHandler.Instance is { IsPlayerAtBoard: true } && !SceneBridge.IsChanging, "the level");
        var board = await WaitForBoard();
        await new BlockLayer(Mouse, board).LayAndLook(0);
        await Mouse.MoveTo(new(4, Screen.Height / 2f));
        var window = await Tool.FindWindow();
        await Patience.UntilCalm();
        await Tool.Look(window, Still);
        Task ShowsTheSame(string after) => Until(window, isSame: true, $"the same picture after {after}");

        await Tool.Do("windowmove", "--sync", window, "1200", "0", "sleep", "0.3", "windowmove", "--sync", window, "0", "0");
        await ShowsTheSame("a trip off the screen");

        await Mouse.Press();
        await Tool.Do("windowunmap", "--sync", window, "mouseup", "1");
        await WaitUntil(static () => App.IsPaused);
        await Tool.Do("windowmap", "--sync", window);
        await Mouse.Click(); // the first one counts, though the window has never heard of the release
        await ShowsTheSame("hiding");

        var (width, height) = (Screen.Width, Screen.Height);
        await Tool.Do("windowsize", "--sync", window, "1200", "800");
        await WaitUntil(static () => Screen.Width == 1200 && Screen.Height == 800);
        await Photograph("wide");
        await Tool.Do("windowsize", "--sync", window, $"{width}", $"{height}");
        await ShowsTheSame("another size");

        LoseCard();
        await Task.Run(static () => Frames.Post(static () => Alerts.Show("Look", "Nobody has touched anything.").Forget()));
        await Until(window, isSame: false, "the alert");
        await Photograph("alert");
        await Tool.FindWindow(); // the keyboard went when it was hidden
        await PressEscape();
        await ShowsTheSame("the alert");

        SDL_GL_SetAttribute(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 99); // from now on no card will do
        LoseCard();
        await SolveLevel();
        await Until(window, isSame: false, "the solved level without a graphics card");
        await Photograph("without-card");
    }

    /// <summary>As a driver that starts anew does it.</summary>
    static unsafe void LoseCard()
    {
        using var windows = SDL_GetWindows()!;
        SDL_GL_MakeCurrent(windows[0], null);
    }

    static async Task Until(string window, bool isSame, string what)
    {
        const int mostLooks = 30;
        for (var looks = 1; await Tool.Shows(window, Still) != isSame; looks++)
            Check(looks < mostLooks, $"the window shows {what}");
    }
}
