using System.Numerics;

namespace Cellora.Game.Tests;

/// <summary>Somebody presses, drags and lets go at random, uses every tool at the wrong moment and pulls at the window.</summary>
public sealed class WildPlayTests : BoardTest
{
    const int Events = 150_000;

    static readonly string[] picture =
    [
        ".AABB.",
        "AACBBD",
        "ECCCDD",
        "EE#FFD",
        ".EFFF.",
    ];

    readonly Random random = new(20);

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Nothing_is_lost_doubled_or_left_between_cells(bool isRotate)
    {
        var level = Draw(picture, ["......", "......", ".XX...", ".XX...", "......"], ["......", "......", ".X....", ".X....", "......"]);
        (level.isRotate, level.rotateIndex) = (isRotate, [0, 1, 2, 3, 4, 5, 1, 2]);
        Load(level);
        for (var i = 0; i < Events / 2; i++)
        {
            Do(random.Next(100));
            Step(random.Next(20) == 0 ? 0.3f : 1 / 60f);
            Check();
        }

        Assert.True(Board.MoveCount > 1000, $"hardly played: {Board.MoveCount} moves");
        Input.Release(Input.Pointer);
        Clock.Scale = 1;
        ScreenLock.Unlock();
        Step(0.3f);
        Board.UseReply();
        Step(0.3f);
        Step();
        Assert.All(Board.boxRootWidgets, static block => Assert.False(block.isSet));
        Check();
        Solve();
        Assert.True(Board.IsCleared());
        Assert.DoesNotContain(Console, static line => line.Kind != LogKind.Info);
    }

    void Do(int draw)
    {
        switch (draw)
        {
            case < 30:
                if (random.Next(20) > 0) // or else that never reaches the window
                    Input.Release(Input.Pointer);
                Input.Press(random.Next(4) == 0 ? Anywhere() : OnScreen(AnyCell()));
                break;
            case < 70:
                Input.Move(random.Next(4) == 0 ? Anywhere() : OnScreen(Board.boardWidgets[random.Next(Board.boardWidgets.Count)].Owner));
                break;
            case < 90:
                Input.Release(Input.Pointer);
                break;
            case < 92:
                Board.UseHint();
                break;
            case 92:
                Board.UseReply();
                break;
            case 93 when random.Next(50) == 0:
                Board.UseRemover();
                break;
            case 94:
                Screen.Resize(random.Next(300, 1500), random.Next(400, 1500));
                break;
            case 95:
                Clock.Scale = 1 - Clock.Scale;
                break;
            case 96:
                Board.Owner.Y = random.Next(1, 6);
                Board.ReanchorTrayBlocks();
                break;
            case 97:
                var grid = BlockCoordinate.coordinate;
                grid.sizeX = 1 + random.NextSingle();
                grid.sizeY = grid.sizeX * 0.866f;
                Board.Refit();
                Board.ReanchorTrayBlocks();
                break;
            case 98:
                if (random.Next(2) == 0)
                    ScreenLock.Lock();
                else
                    ScreenLock.Unlock();
                break;
            case 99:
                Input.LetGo();
                break;
        }
    }

    /// <summary>A block covers the cells on which one sees it, and lies there, in its slot, or is on its way.</summary>
    void Check()
    {
        foreach (var block in Board.boxRootWidgets)
        {
            var covered = Board.BoardInfos.Where(cell => cell.index == block.rootIndex).Select(static cell => cell.point);
            var shown = block.place is { } place ? block.points.Select(cell => Coordinate.Move(cell, block.points[0], place)) : [];
            Assert.True(covered.ToHashSet().SetEquals(shown), $"{block.rootIndex} covers other cells than it shows");
            var landing = Board.boxShadowRootWidgets[block.rootIndex];
            Assert.Equal(BlockShape.Signature(block.points), BlockShape.Signature(landing.points));

            var isRemoved = !block.boxWidgets[0].Owner.Active;
            if (isRemoved || block == Held || Tweens.IsRunning(block))
                continue;
            var home = block.isSet
                ? Flat(BlockCoordinate.coordinate.PuzzleToWorld(block.place!.Value))
                : Flat(Board.boxInitRootWidgets[block.rootIndex].Owner.Position);
            Assert.True(Vector2.Distance(home, Flat(block.Owner.Position)) < 0.001f, $"{block.rootIndex} lies beside its place");
        }
    }

    void Solve()
    {
        foreach (var outline in Board.boxHintRootWidgets)
        {
            while (!IsTurnedLike(Board.boxRootWidgets[outline.rootIndex], outline))
                Tap(outline.rootIndex);
            Drag(outline.rootIndex, outline.points[0]);
        }
    }

    static bool IsTurnedLike(BoxRootWidgetHandler block, BoxRootWidgetHandler outline) =>
        block.points.Select(cell => Coordinate.Move(cell, block.points[0], outline.points[0])).SequenceEqual(outline.points);

    SceneObject AnyCell()
    {
        var block = Board.boxRootWidgets[random.Next(Board.boxRootWidgets.Count)];
        return block.boxWidgets[random.Next(block.boxWidgets.Count)].Owner;
    }

    Vector2 Anywhere() => new(random.Next(Screen.Width), random.Next(Screen.Height));
}
