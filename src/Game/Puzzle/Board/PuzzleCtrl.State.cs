namespace Cellora;

// A level that is put aside, and taken up again.
partial class PuzzleCtrl
{
    /// <summary>In the place of a cell.</summary>
    const int Nowhere = -1;

    /// <summary>A block in the hand counts as waiting in the tray.</summary>
    public BoardState State => new(
        moveCount,
        playTime,
        [.. boxRootWidgets.Select(block => CellOf(block.place))],
        [.. boxRootWidgets.Select(static block => block.turns)],
        [.. boxHintRootWidgets.Where(static outline => outline.Owner.Active).Select(static outline => outline.rootIndex)],
        [.. fakeRootWidgets]);

    /// <summary>There is something to lose: a block that is held, laid or turned, a hint or a removal.</summary>
    public bool IsBegun =>
        currentRoot is not null
        || boxRootWidgets.Exists(block => block.isSet || block.turns != FirstTurns(block.rootIndex))
        || boxHintRootWidgets.Exists(static outline => outline.usedHint)
        || fakeRootWidgets.Count < boxRootWidgets.Count - currentlevel!.blockcount;

    /// <summary>
    /// Brings a level that was just loaded, and fitted to its screen, to where the player had got. False when it can't have been
    /// there: then it has to be loaded once more.
    /// </summary>
    public bool Resume(BoardState state)
    {
        if (state is not { Moves: >= 0, Seconds: >= 0 and < float.PositiveInfinity, Hints: not null, Decoys: not null }
            || state.Places?.Length != boxRootWidgets.Count || state.Turns?.Length != boxRootWidgets.Count)
            return false;

        (moveCount, playTime) = (state.Moves, state.Seconds);
        for (var piece = 0; piece < boxRootWidgets.Count; piece++)
            if (!TurnTo(piece, state.Turns[piece]) || !LayOn(piece, state.Places[piece]))
                return false;
        foreach (var outline in boxHintRootWidgets)
            outline.usedHint = outline.Owner.Active = state.Hints.Contains(outline.rootIndex);
        KeepDecoys(state.Decoys);
        return !IsCleared(); // nobody could clear it any more
    }

    /// <summary>Step by step, as the player did it, so that the tray keeps the block.</summary>
    bool TurnTo(int piece, int turns)
    {
        var block = boxRootWidgets[piece];
        (currentRoot, currentShadowRoot, currentInitRoot) = (block, boxShadowRootWidgets[piece], boxInitRootWidgets[piece]);
        for (var taps = 0; isRotateMode && taps < 6 && block.turns != turns; taps++)
            Rotate(1);
        currentRoot = null;
        return block.turns == turns;
    }

    bool LayOn(int piece, int cell)
    {
        if (cell == Nowhere)
            return true;
        var place = BlockCoordinate.coordinate.IndexToPuzzle(cell);
        if (!boxRootWidgets[piece].IsValidPosition(boardInfos, place))
            return false;
        Settle(boxRootWidgets[piece], place);
        return true;
    }

    int FirstTurns(int piece) => isRotateMode ? currentlevel!.rotateIndex![Array.IndexOf(currentlevel.index, (byte)piece)] : 0;

    /// <summary>The grid may serve the board of a popup just now, which has another width.</summary>
    int CellOf(Point? place) => place is { } point ? point.X + point.Y * currentlevel!.width : Nowhere;
}
