using System.Numerics;

namespace Cellora;

// What becomes of a block that is let go.
partial class PuzzleCtrl
{
    const float ReturnSeconds = 0.2f;
    const float SnapSeconds = 0.13f;
    const float SettleSeconds = 0.09f;
    const float Squash = 1.03f;

    [NonTryCatchable]
    public void OnMouseUp(Vector3 mousePosition)
    {
        OnMouseDrag(mousePosition); // a quick hand moves and lets go within one frame
        Release();
    }

    [NonTryCatchable]
    void Release()
    {
        fadeUI?.Invoke(1, 0.2f);
        if (currentRoot is not { } block || IsBlocked)
            return;

        if (IsClick)
        {
            Click(block);
            return;
        }

        var landing = lastFixedShadowPoint;
        CountMove();
        LetGo();
        if (landing is { } place)
            Place(block, place);
        else
            Return(block);
        onMouseCount?.Invoke(moveCount, IsExactBatchBlock(block));
    }

    /// <summary>
    /// The pointer has hardly moved, or a hurried hand has slipped: it was up again soon and near by. A finger slips farther, also where
    /// the system makes a mouse of it. So much room has only a waiting block that lays nothing: from the board it may be a throw home.
    /// </summary>
    public bool IsClick => !isDrag
        || Clock.UnscaledTime - downTime < ClickSeconds
        && Vector2.Distance(downPos, viewCamera!.WorldToScreen(clickObject.WorldPosition.AsVector2()))
            <= (takenFrom is null && lastFixedShadowPoint is null ? TapRange : 2 * ClickRange);

    /// <summary>A click is no move. It turns a block that can be turned, and leaves any other where it was.</summary>
    void Click(BoxRootWidgetHandler block)
    {
        if (isRotate)
        {
            GraspInstead(meant); // the hand may have slipped and taken a neighbour
            Turn();
            LetGo();
            if (isTutorial)
                StartTutorial();
            onChangeBoard?.Invoke();
        }
        else if (!block.isSet && takenFrom is { } place)
        {
            LetGo();
            Place(block, place);
        }
        else
            CancelDrag();
    }

    /// <summary>
    /// Something has come between the player and the board: the block in the hand goes home, and no move is counted.
    /// </summary>
    public void CancelDrag()
    {
        if (currentRoot is not { } block)
            return;
        LetGo();
        if (!block.isSet)
            OnMouseUpAnimation(block, ReturnSeconds);
        fadeUI?.Invoke(1, 0.2f);
    }

    /// <summary>Every cell of the board is covered, by whichever blocks.</summary>
    public bool IsCleared() => boardInfos.TrueForAll(static cell => cell.index >= 0);

    void CountMove()
    {
        moveCount++;
        var user = DataContainer.Data.userdata;
        user.record.allMoveCount++;
        user.SaveContext(); // whatever is saved next, it must not keep the board without its moves
        BoardEvents.RaiseMoved();
    }

    /// <summary>A tap turns the block where it waits.</summary>
    void Turn()
    {
        if (isDrag)
            PutBack();
        Rotate(1);
        turnedAt = (viewCamera!.ScreenToWorld(downPos), clickObject.WorldPosition.AsVector2());
        SetColorBlock(true);
    }

    /// <summary>The block was on its way into the hand already.</summary>
    void PutBack()
    {
        currentRoot!.Owner.AttachKeepingWorld(Owner);
        OnMouseUpAnimation(currentRoot, 0);
        Tweens.Complete(currentRoot);
    }

    void Place(BoxRootWidgetHandler block, Point place)
    {
        var from = block.Owner.Position;
        Settle(block, place);
        Land(block.Owner, from).Key(block);
        CoverHints();
        if (isTutorial)
            StartTutorial();
        CustomJxSoundHelper.Play("se_blockdown");
        onChangeBoard?.Invoke();
        if (!IsCleared() || onPuzzleClear is null)
            return;
        onPuzzleClear(playTime, moveCount);
        StopHintAnimation();
    }

    /// <summary>The block lies on the board from now on.</summary>
    void Settle(BoxRootWidgetHandler block, Point place)
    {
        block.SetValidPosition(boardInfos, place);
        block.Owner.Position = BlockCoordinate.coordinate.PuzzleToWorld(place) with { Z = BlockDepth };
        block.Owner.Scale = 1;
        block.SetShadow(false);
    }

    /// <summary>What one sees of it: the block slides into its place and gives a little as it touches the board.</summary>
    static Sequence Land(SceneObject block, Vector3 from)
    {
        var sequence = new Sequence(block);
        sequence.Append(block.MoveTo(block.Position, SnapSeconds, Ease.OutCubic).From(from));
        foreach (var cell in block.Children)
            sequence.Insert(SnapSeconds, cell.ScaleTo(cell.Scale, SettleSeconds, Ease.OutCubic).From(cell.Scale * Squash));
        return sequence;
    }

    void Return(BoxRootWidgetHandler block)
    {
        OnMouseUpAnimation(block, ReturnSeconds);
        CustomJxSoundHelper.Play("se_blockwrong");
        onChangeBoard?.Invoke();
    }

    /// <summary>The block flies back into its slot. Until it is there it can only be taken in that place.</summary>
    void OnMouseUpAnimation(BoxRootWidgetHandler block, float time)
    {
        var slot = boxInitRootWidgets[block.rootIndex].Owner;
        block.Stop();
        block.SetShadow(!ISeason.IsRunning);
        block.isPermitClick = block.Owner.Position == Home();
        if (block.isPermitClick)
            return;

        new Sequence(block.Owner)
            .Append(block.Owner.MoveTo(Home(), time, Ease.InOutCubic))
            .Join(block.Owner.ScaleTo(TrayScale, time, Ease.InOutCubic))
            .Join(block.MoveShadow(isLifted: false, time))
            .Key(block)
            .OnComplete(() =>
            {
                block.Owner.Position = Home(); // the tray may have moved meanwhile
                block.isPermitClick = true;
                SetColorBlock(InHand is null);
                if (isTutorial)
                    StartTutorial();
            });

        Vector3 Home() => slot.Position with { Z = BlockDepth };
    }

    /// <summary>The block lies on its own place in the solution, not on that of another one of the same shape.</summary>
    bool IsExactBatchBlock(BoxRootWidgetHandler target) =>
        boxHintRootWidgets.Exists(outline => outline.subBlock == target.subBlock && outline.points[0] == target.place);

    /// <summary>Ends the touch; the caller says where the block goes.</summary>
    void LetGo()
    {
        if (currentRoot is null)
            return;
        currentRoot.Stop();
        currentRoot.Owner.AttachKeepingWorld(Owner);
        currentRoot.SetOutline(false);
        currentShadowRoot!.Owner.Active = false;
        (currentRoot, isRotate, lastFixedShadowPoint) = (null, false, null);
    }
}
