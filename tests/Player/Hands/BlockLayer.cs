using System.Numerics;

namespace Cellora.Playing;

/// <summary>
/// Lays blocks. It looks up in the board where things are and where they belong, but only the mouse touches them.
/// </summary>
sealed class BlockLayer(Mouse mouse, PuzzleCtrl board)
{
    const int Turns = 6;

    /// <summary>Lays all blocks that don't lie on their places yet.</summary>
    public async Task Solve()
    {
        var isCleared = false;
        void Clear(float seconds, int moves) => isCleared = true;
        board.onPuzzleClear += Clear;
        for (var piece = 0; !isCleared && piece < board.boxHintRootWidgets.Count; piece++)
            if (!board.IsLaid(piece))
                await Lay(piece, () => isCleared);
        await Patience.Until(() => isCleared, "the clear");
        board.onPuzzleClear -= Clear;
    }

    /// <summary>Leaves only the block that clears the level.</summary>
    public async Task LayAllButOne()
    {
        for (var piece = 0; piece < board.boxHintRootWidgets.Count - 1; piece++)
            await Lay(piece, static () => false);
    }

    /// <summary>The board may say what it will: the window has to show it too.</summary>
    public async Task LayAndLook(int piece)
    {
        await AtRest(board.boxRootWidgets[piece]); // by then the window has left the level before
        var cell = board.PointOf(board.boxHintRootWidgets[piece].boxWidgets[0].Owner);
        var bare = await mouse.ColorAt(cell);
        await Lay(piece, static () => false);
        await AtRest(board.boxRootWidgets[piece]);
        if (await mouse.ColorAt(cell) == bare)
            throw new InvalidOperationException($"Block {piece} was laid, but the window still shows {bare} there.");
    }

    /// <summary>A move that lays nothing: the first block is let go in a corner of the window.</summary>
    public async Task WasteMove()
    {
        await Take(board.boxRootWidgets[0], 0);
        await mouse.MoveTo(new(8));
        await mouse.Release();
    }

    /// <summary>
    /// Drags a block to its place, after turning it if need be. After the last one the board may be gone at once.
    /// </summary>
    async Task Lay(int piece, Func<bool> isCleared)
    {
        var (block, outline) = (board.boxRootWidgets[piece], board.boxHintRootWidgets[piece]);
        for (var taps = 0; !block.IsTurnedLike(outline); taps++)
        {
            if (taps == Turns)
                throw new InvalidOperationException($"Block {piece} has no turn that fits.");
            await Reach(block);
            await mouse.Click();
        }

        await mouse.MoveTo(board.PointOf(outline.Owner) - await Take(block, piece));
        await mouse.Release();
        await Patience.Until(() => isCleared() || board.IsLaid(piece), $"block {piece} on its place");
    }

    /// <summary>Takes a block and tells the way from the pointer to it, once it has grown into the hand.</summary>
    async Task<Vector2> Take(BoxRootWidgetHandler block, int piece)
    {
        await Reach(block);
        await mouse.Press();
        await mouse.MoveTo(Input.Pointer + new Vector2(0, Screen.Height / 12f));
        Vector2 Way() => board.PointOf(block.Owner) - Input.Pointer;
        await Patience.Until(Patience.IsStill<Vector2>(() => block.Owner.Parent == board.clickObject ? Way() : null),
            $"block {piece} in the hand");
        return Way();
    }

    async Task Reach(BoxRootWidgetHandler block)
    {
        await AtRest(block);
        await mouse.MoveTo(board.GripOf(block));
    }

    Task AtRest(BoxRootWidgetHandler block) =>
        Patience.Until(Patience.IsStill<Vector2>(() => block.isPermitClick && TakesTouches ? board.GripOf(block) : null),
            "a block that can be taken");

    bool TakesTouches => !ScreenLock.IsLock || board.isTutorial;
}
