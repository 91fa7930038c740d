using System.Numerics;
using System.Runtime.CompilerServices;
using Cellora.Quests;

namespace Cellora.Playing;

// The words of a script. Targets are those of Sight: a whole text, or an element's name or picture.
partial class Journey
{
    /// <summary>Seconds after which a target that never stands still is clicked as it moves.</summary>
    const float LongestAim = 3;

    /// <summary>The game's pace where the hand has to beat a clock: on a busy machine it is slower than any player.</summary>
    protected const float Slow = 0.25f;

    /// <summary>The game takes a back key that comes sooner after the last for a slip of the finger.</summary>
    const float BetweenEscapes = 0.7f;

    /// <summary>The part of the window's height that a quest's notice may cover, from the top.</summary>
    const float NoticeStrip = 0.15f;

    string window = "";
    double lastEscape;

    protected Mouse Mouse { get; private set; } = null!;

    /// <param name="index">Which one of several, counted from the top.</param>
    protected async Task Click(string target, int index = 0)
    {
        await Aim(target, index);
        await Mouse.Click();
    }

    /// <summary>Into the field that was clicked. A line break is the enter key.</summary>
    protected Task Type(string text) => Keyboard.Type(text);

    protected async Task PressEscape()
    {
        static bool TakesKeys() =>
            Alerts.IsOpen || !(ScreenLock.IsAnyHeld || EscapeButtonHandler.Instance.LockCount > 0);
        await WaitUntil(() => Clock.Time - lastEscape > BetweenEscapes && TakesKeys(), "a screen that takes keys");
        await Keyboard.Press("Escape");
        lastEscape = Clock.Time;
    }

    /// <summary>Negative notches go down a list.</summary>
    protected async Task Wheel(string over, int notches)
    {
        await Aim(over, 0);
        await Mouse.Wheel(notches);
    }

    /// <param name="way">In pixels, y up.</param>
    protected async Task Drag(string target, Vector2 way)
    {
        await Aim(target, 0);
        await Mouse.Press();
        await Mouse.MoveTo(Input.Pointer + way);
        await Mouse.Release();
    }

    /// <summary>Until a text in view contains these words.</summary>
    protected Task WaitFor(string words) => WaitUntil(() => Sight.Shows(words), $"the words '{words}'");

    protected Task WaitUntilGone(string words) => WaitUntil(() => !Sight.Shows(words), $"the words '{words}' to go");

    /// <summary>Gives up at once when the second game has: it would not do what is waited for.</summary>
    protected async Task WaitUntil(Func<bool> isSo, [CallerArgumentExpression(nameof(isSo))] string what = "")
    {
        Task? Failed() => others.Find(static other => other.End.IsFaulted).End;
        await Patience.Until(() => isSo() || Failed() is not null, what);
        await (Failed() ?? Task.CompletedTask);
    }

    protected static void Check(bool holds, [CallerArgumentExpression(nameof(holds))] string what = "")
    {
        if (!holds)
            throw new InvalidOperationException($"It does not hold that {what}.");
    }

    protected static async Task AtPace(float pace, Func<Task> step)
    {
        Clock.Scale = pace;
        await step();
        Clock.Scale = 1;
    }

    /// <summary>For <see cref="Prepare"/>: a player who has agreed to the terms and seen every tutorial.</summary>
    protected static void SkipWelcome()
    {
        Platform.IsTOSAgreed = true;
        DataContainer.Data.options.SaveMarked(nameof(Journey), static options => options.currentVersion = Device.Version);
        DataContainer.Data.tutorialdata.SaveMarked(nameof(Journey),
            static shown => shown.isFirst = shown.isFirstRotate = shown.isFirstTimeAttack = false);
    }

    /// <summary>Waits for the title page, and closes what it opens by itself on this day: news and offers.</summary>
    protected async Task ReachTitle()
    {
        await WaitUntil(static () => SceneBridge.CurrentSceneName() == Flow.Director.TitlePage && !SceneBridge.IsChanging);
        while (await Patience.WithinGameTime(1, static () => PopupManager.CurrentPopup is not null || PopupManager.IsChanging))
        {
            await WaitUntil(static () => !PopupManager.IsChanging);
            if (PopupManager.CurrentPopup is not { } popup)
                continue;
            await PressEscape();
            await WaitUntil(() => PopupManager.CurrentPopup != popup);
        }
    }

    /// <summary>Closes whatever offers itself on the way with the back key.</summary>
    protected async Task TurnDownOffersUntil(Func<bool> isSo, string what)
    {
        static bool IsInTheWay() => // a lesson is no offer
            PopupManager.CurrentPopup is not (null or Cellora.Play.RotateTutorialPopupHandler) && !PopupManager.IsChanging;
        while (!await Patience.WithinGameTime(1, isSo))
        {
            await WaitUntil(() => isSo() || IsInTheWay(), what);
            if (!isSo())
                await PressEscape();
        }
    }

    /// <summary>A leg's very last line, for a click with which the game ends itself.</summary>
    protected async Task QuitWith(string target)
    {
        await Aim(target, 0);
        IsQuitting = true;
        await Mouse.Click();
        await WaitUntil(static () => false, "the game to end");
    }

    /// <summary>Waits for a board with blocks left to lay.</summary>
    protected async Task<PuzzleCtrl> WaitForBoard()
    {
        static PuzzleCtrl? Find() =>
            Scenes.FindAll<PuzzleCtrl>().Find(static board => board.RestCount() < board.BoardInfos.Count);
        await WaitUntil(static () => Find() is not null, "a level");
        return Find()!;
    }

    /// <summary>Ends in the moment of the clear.</summary>
    protected async Task SolveLevel() => await new BlockLayer(Mouse, await WaitForBoard()).Solve();

    /// <summary>Leaves a picture of the window, once it has come to rest or shown that it never will.</summary>
    protected async Task Photograph(string station)
    {
        await Patience.IsCalmWithin(1.5f);
        await Snap(station);
    }

    /// <summary>The same at once, for something in motion.</summary>
    protected async Task Snap(string station)
    {
        var number = Directory.GetFiles(leg.Folder, "*.png").Length + 1;
        await Tool.Look(window, Path.Combine(leg.Folder, FormattableString.Invariant($"{number:00}-{station}.png")));
    }

    /// <summary>Brings the pointer to a target; again, if that has been covered while the hand was on its way.</summary>
    async Task Aim(string target, int index)
    {
        Vector2? Point() => Sight.Reach(target, index) is { } point && !MayBeCoveredSoon(point) ? point : null;
        const int tries = 5;
        for (var attempt = 1; attempt <= tries; attempt++)
        {
            await WaitUntil(() => Point() is not null, $"'{target}' to be within reach");
            var isStill = await Patience.Within(LongestAim, Patience.IsStill(Point));
            if (Point() is not { } point)
                continue;
            await Mouse.MoveTo(point);
            if (Point() is { } now && (!isStill || Vector2.Distance(now, point) < Screen.Height / 100f))
                return;
        }
        throw new InvalidOperationException($"'{target}' got away {tries} times.");
    }

    /// <summary>A notice that waits could drop in between the look and the click.</summary>
    static bool MayBeCoveredSoon(Vector2 point) =>
        OverlayQue.Available && OverlayQue.OverlayInfos.Count > 0 && point.Y > Screen.Height * (1 - NoticeStrip)
        && HitTest.Top(point)?.FindAbove<QuestNoticeOverlayHandler>() is null;
}
