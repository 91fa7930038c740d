using System.Numerics;

namespace Cellora.Playing;

/// <summary>
/// Solves levels. It looks up in the board where things are and where they belong, but only the mouse touches them.
/// </summary>
sealed class Player
{
    const float LongestWait = 10;
    const int StillFrames = 5;

    readonly Mouse mouse = new();
    PuzzleCtrl board = null!;

    public async Task Play(int levels)
    {
        await mouse.Find(App.Name);
        board = Scenes.Find<PuzzleCtrl>() ?? throw new InvalidOperationException("There is no board.");
        await Expect("a level", () => board.BoardInfos.Count > 0);
        for (var level = 0; level < levels; level++)
        {
            var isCleared = false;
            void Clear(float seconds, int moves) => isCleared = true;
            board.onPuzzleClear += Clear;
            await TryTools(level);
            await LayAndLook(0);
            for (var piece = 1; piece < board.boxHintRootWidgets.Count; piece++)
                await Lay(piece);
            await Expect("the clear", () => isCleared);
            board.onPuzzleClear -= Clear;
            Log.Info($"Level {level + 1} of {levels}: {board.BoardInfos.Count} cells in {board.MoveCount} moves");
            await Expect("the next level", () => board.RestCount() == 0);
        }
    }

    /// <summary>Uses what a player has at hand before solving the level.</summary>
    async Task TryTools(int level)
    {
        if (board.IsFakeBlockLeft())
        {
            var decoys = board.fakeRootWidgets.Count;
            await Press("Remove");
            await Expect("a decoy less", () => board.fakeRootWidgets.Count == decoys - 1);
        }
        if (level % 4 == 1)
        {
            await Press("Hint");
            await Expect("a hint that lies still", () => board.boxHintRootWidgets.Exists(static outline => outline.Owner is { Active: true, Scale: 1 }));
        }
        if (level % 4 == 2)
        {
            await Lay(0);
            await Press("Reset");
            await Expect("an empty board", () => board.RestCount() == 0);
            await Expect("all blocks in the tray", () => board.boxRootWidgets.TrueForAll(static block => block.isPermitClick));
        }
    }

    /// <summary>The board may say what it will: the window has to show it too.</summary>
    async Task LayAndLook(int piece)
    {
        var cell = ToScreen(board.boxHintRootWidgets[piece].boxWidgets[0].Owner);
        var bare = await mouse.ColorAt(cell);
        await Lay(piece);
        await Frames.Delay(0.25f); // until it lies still
        if (await mouse.ColorAt(cell) == bare)
            throw new InvalidOperationException($"Block {piece} was laid, but the window still shows {bare} there.");
    }

    /// <summary>Drags a block to its place, after turning it if need be.</summary>
    async Task Lay(int piece)
    {
        var (block, outline) = (board.boxRootWidgets[piece], board.boxHintRootWidgets[piece]);
        for (var taps = 0; !IsTurnedLike(block, outline); taps++)
        {
            if (taps == 6)
                throw new InvalidOperationException($"Block {piece} has no turn that fits.");
            await mouse.Click(Grip(block));
        }

        await mouse.MoveTo(ToScreen(outline.Owner) - await Take(block, piece));
        await Frames.Delay(0.05f);
        await mouse.Release();
        await Expect($"block {piece} on its place", () => block.place == outline.points[0]);
    }

    /// <summary>Takes a block and tells the way from the pointer to it, once it has grown into the hand.</summary>
    async Task<Vector2> Take(BoxRootWidgetHandler block, int piece)
    {
        await mouse.MoveTo(Grip(block));
        await mouse.Press();
        await mouse.MoveTo(Grip(block) + new Vector2(0, Screen.Height / 12f));
        var (way, frames) = (Vector2.Zero, 0);
        await Expect($"block {piece} in the hand", () =>
        {
            var before = way;
            way = ToScreen(block.Owner) - Input.Pointer;
            frames = block.Owner.Parent == board.clickObject && way == before ? frames + 1 : 0;
            return frames == StillFrames;
        });
        return way;
    }

    static bool IsTurnedLike(BoxRootWidgetHandler block, BoxRootWidgetHandler outline) =>
        block.points.Select(cell => Coordinate.Move(cell, block.points[0], outline.points[0])).SequenceEqual(outline.points);

    async Task Press(string text)
    {
        var button = Scenes.FindAll<HexButton>().Find(button => button.Text == text)
            ?? throw new InvalidOperationException($"There is no button '{text}'.");
        await mouse.Click(ToScreen(button));
    }

    /// <summary>The cell that lies farthest from all other blocks: in the tray a turned block may lie over its neighbour.</summary>
    Vector2 Grip(BoxRootWidgetHandler block)
    {
        var others = board.boxRootWidgets.Where(other => other != block).SelectMany(Cells).ToArray();
        return Cells(block).MaxBy(cell => others.Length == 0 ? 0 : others.Min(other => Vector2.Distance(cell, other)));
    }

    IEnumerable<Vector2> Cells(BoxRootWidgetHandler block) => block.boxWidgets.Select(cell => ToScreen(cell.Owner));

    Vector2 ToScreen(SceneObject thing) => board.viewCamera!.WorldToScreen(new(thing.WorldPosition.X, thing.WorldPosition.Y));

    static async Task Expect(string what, Func<bool> isThere)
    {
        for (var start = Clock.RealTime; !isThere(); await Frames.Next())
            if (Clock.RealTime - start > LongestWait)
                throw new TimeoutException($"Waited in vain for {what}.");
    }
}
