/*
 * Plays at random on the whole play page, to show that no chain of presses, resizes, popups and
 * page changes loses coins or stars or leaves the board dead. The test opens a level, then runs
 * 2500 rounds in which Do turns one random number into an action and Step lets time pass, and
 * compares the counters with those from before the round. After every 50 rounds FindBackToBoard
 * has to reach a working board. The draws share one seeded generator, so an added or removed draw
 * changes the run that follows.
 */
using System.Numerics;
using Cellora.Play;
using Cellora.Store;

namespace Cellora.Game.Tests;

/// <summary>Somebody is let loose on the page and all that it leads to: blocks, buttons, popups, back key, window.</summary>
public sealed class WildPageTests : PlayTest
{
    const int Events = 2500;

    Random random = null!;
    int itemsUsed;
    int clears;

    static bool IsElsewhere =>
        PageName != PlaySceneHandler.PageName && !SceneBridge.IsChanging && Popup is null && !PopupManager.IsChanging;

    [Theory]
    [InlineData(25)]
    [InlineData(53)]
    public void No_coin_or_star_is_lost_and_the_board_always_comes_back(int seed)
    {
        random = new(seed);
        this.LoadVideo();
        OpenAny();
        BoardEvents.ItemUsed += () => itemsUsed++;
        Board.onPuzzleClear += (_, _) => clears++;
        for (var i = 1; i <= Events; i++)
        {
            var (coins, stars, items, cleared) = (Coins, Catalogue.StarCount(), itemsUsed, clears);
            Do(random.Next(100));
            Step(random.Next(4) == 0 ? 0.3f : 1 / 60f);
            // Coins may fall by at most 25 for an item used in this round; gains are negative here
            // and pass. With one hint, going from 100 to 75 passes, while the same loss without an
            // item breaks the bound of 0.
            Assert.InRange(coins - Coins, int.MinValue, 25 * (itemsUsed - items));
            Assert.InRange(Catalogue.StarCount() - stars, 0, clears - cleared);
            if (i % 50 == 0)
                FindBackToBoard();
        }

        // Guards against a run that passes because almost nothing happened.
        Assert.True(clears > 10 && itemsUsed > 5, $"hardly played: {clears} clears, {itemsUsed} hints and removers");
    }

    void Do(int draw)
    {
        // Cases are tried in order, and a failed guard passes the draw on: 10 without blocks moves
        // the pointer, 60 without buttons presses Escape, and 85 away from the board does nothing.
        switch (draw)
        {
            case < 15 when Board.boxRootWidgets.Count > 0:
                Input.Press(PlayHarness.OnScreen(Board, Any(Any(Board.boxRootWidgets).boxWidgets).Owner));
                break;
            case < 30:
                Input.Move(Anywhere());
                break;
            case < 45:
                Input.Release(Input.Pointer);
                break;
            case < 75 when Scenes.FindAll<Button>() is [_, ..] buttons:
                Click(Any(buttons));
                break;
            case < 79:
                PressEscape();
                break;
            case < 81:
                Screen.Resize(random.Next(300, 1500), random.Next(400, 1500));
                break;
            case 81:
                Wallet.Gain(ItemIds.Coin, 60, "test");
                break;
            case < 88 when Page.IsPlayerAtBoard:
                Input.Release(Input.Pointer);
                if (StaysAtBoard())
                    this.Solve(Board); // blocks that lie wrong may spoil it
                break;
            case >= 88 when IsElsewhere:
                OpenAny();
                break;
        }
    }

    /// <summary>With patience, the back key, "OK" and the cross a player gets to a board that works.</summary>
    void FindBackToBoard()
    {
        Input.Release(Input.Pointer);
        // The check comes before each try, so a board already reached costs no click; after 60
        // tries the test gives up.
        for (var tries = 0; !StaysAtBoard(); tries++)
        {
            Assert.True(tries < 60, $"Stuck. {Sight.Describe()}");
            if ((Sight.Reach("OK") ?? Sight.Reach("close")) is { } way)
                Click(way);
            else if (IsElsewhere)
                OpenAny();
            else
                PressEscape();
            Step(0.3f);
        }
        Click("reset");
        Step(0.3f);
        Assert.Equal(0, Board.RestCount());
    }

    /// <summary>A popup that the last click has asked for may still be on its way.</summary>
    bool StaysAtBoard()
    {
        if (Page.IsPlayerAtBoard)
            Pass(0.5f);
        return Page.IsPlayerAtBoard;
    }

    void OpenAny() => _ = random.Next(6) switch
    {
        0 => this.OpenDailyRun(),
        1 => this.OpenBrainRun(),
        2 => this.OpenTimeAttack(),
        3 => this.OpenLevel("RotateA", random.Next(3)),
        4 => this.OpenLevel("Basic7", 19),
        _ => this.OpenLevel("Novice", Any([8, 9, PlayHarness.Package("Novice").levels.Length - 1])),
    };

    T Any<T>(IReadOnlyList<T> things) => things[random.Next(things.Count)];

    Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));
}
