using System.Numerics;

namespace Cellora;

// The way of a block from the tray to where it is let go.
partial class PuzzleCtrl
{
    /// <summary>Whoever lets go by then, and near by, has clicked with a hand that slips; see <see cref="IsClick"/>.</summary>
    public const float ClickSeconds = 0.25f;

    /// <summary>
    /// The shadow waits for the block as long as it is no farther away than this many cells. In the tray it hardly waits: that is the
    /// way home.
    /// </summary>
    const int Reach = 2;

    /// <summary>From the pointer to the lowest edge of the block.</summary>
    public const float Lift = 1;
    const float LiftSeconds = 0.12f;
    const float PreviewSeconds = 0.08f;

    /// <summary>
    /// Where in the world a click has turned a block, until the pointer leaves that place: the next click means the same block, even
    /// if it has turned away from there. Where the click slipped, the pointer may have stayed at its end or come back to its start.
    /// </summary>
    (Vector2 Start, Vector2 End)? turnedAt;

    /// <summary>The block that lay under the pointer when it was pressed, or -1.</summary>
    int seen;

    /// <summary>The block that a click means: mostly the same one.</summary>
    int meant;

    double downTime;

    /// <summary>Where the block in the hand lay on the board; nothing if it comes from the tray.</summary>
    Point? takenFrom;

    /// <summary>A finger slips so many pixels while it taps.</summary>
    static float TapRange => Screen.Height * 100 / 1920f;

    /// <summary>A hand on a mouse shakes so many pixels while it clicks, and in a small window no less.</summary>
    static float ClickRange => Math.Max(Screen.Height * 12 / 1920f, 8 * Screen.Density);

    /// <summary>
    /// A notice or an offer above the board keeps the player's press. The automatic player goes on behind the testers' panel.
    /// </summary>
    void OnPress(Vector3 mousePosition)
    {
        var pointer = mousePosition.AsVector2();
        if (Ray.IsCovered(viewCamera!, pointer) || inputCancel?.Invoke(pointer) == true)
            CancelDrag(); // of a block that was let go while touches didn't count: it would follow this press
        else
            OnMouseDown(mousePosition);
    }

    [NonTryCatchable]
    public void OnMouseDown(Vector3 mousePosition)
    {
        var pointer = new Vector2(mousePosition.X, mousePosition.Y);
        if (IsBlocked)
            return;
        if (currentRoot is not null)
            Release(); // it was let go while touches didn't count

        lastFixedShadowPoint = null;
        var hits = Ray.Hits(viewCamera!, pointer);
        if (hits.Exists(static hit => hit.Object.Tag != BoxWidgetHandler.BlockTag))
            return; // whatever else stands there hides the blocks
        seen = Pick(hits) is >= 0 and var block ? block : PickComing(pointer);
        meant = GoesOnTurning(pointer) ? currentInitRoot!.rootIndex : seen;
        (turnedAt, downTime) = (null, Clock.UnscaledTime);
        Follow(pointer);
        if (meant >= 0)
            Grasp(meant, pointer);
    }

    void Grasp(int piece, Vector2 pointer)
    {
        currentRoot = boxRootWidgets[piece];
        currentShadowRoot = boxShadowRootWidgets[piece];
        currentInitRoot = boxInitRootWidgets[piece];
        (isRotate, isDrag, downPos) = (isRotateMode && !currentRoot.isSet && !PointerEvents.IsSlip(pointer), false, pointer);
        currentRoot.SetOutline(true);
        if (currentRoot.isSet || isRotate)
            Tweens.Complete(currentRoot); // it stays where it lies until the pointer moves
        if (!currentRoot.isSet)
            Take();
    }

    void Follow(Vector2 pointer) => clickObject.WorldPosition = new(viewCamera!.ScreenToWorld(pointer), HandDepth);

    [NonTryCatchable]
    public void OnMouseDrag(Vector3 mousePosition)
    {
        if (currentRoot is null || IsBlocked)
            return;

        var pointer = new Vector2(mousePosition.X, mousePosition.Y);
        Follow(pointer);
        var wasDrag = isDrag;
        isDrag |= Vector2.Distance(downPos, pointer) > (isRotate && Input.IsFinger ? TapRange : ClickRange);
        if (InHand is null)
            return;
        if (isRotate && !wasDrag)
            DragOutOfTray(); // perhaps a laid block comes in its place
        if (currentRoot.isSet)
            Take();
        if (!isDrag)
            return; // it follows the hand, but let go now it would fly home
        ShowLanding();
        fadeUI?.Invoke(0.3f, 0.2f);
    }

    /// <summary>Clicks may turn a block that no longer lies under the pointer. A drag means the one that does.</summary>
    void DragOutOfTray()
    {
        if (seen >= 0)
            GraspInstead(seen);
        isDrag = true;
        PickUp();
    }

    void GraspInstead(int piece)
    {
        if (piece == currentRoot!.rootIndex)
            return;
        CancelDrag();
        Grasp(piece, downPos);
    }

    /// <summary>
    /// The next click on the bare tray means the block that has just turned away from there. No finger finds the very spot again, so
    /// near by is enough. A mouse that has stayed there means that block even if another one has come to light.
    /// </summary>
    bool GoesOnTurning(Vector2 pointer) => seen < 0
        ? IsWhereItTurned(pointer, TapRange) && IsInTray(viewCamera!.ScreenToWorld(pointer)) // the page's tools are near too
        : IsWhereItTurned(pointer, ClickRange) && !Input.IsFinger;

    bool IsWhereItTurned(Vector2 pointer, float range)
    {
        float WayFrom(Vector2 place) => Vector2.Distance(viewCamera!.WorldToScreen(place), pointer);
        return turnedAt is var (start, end) && (WayFrom(start) <= range || WayFrom(end) <= ClickRange);
    }

    /// <summary>A block that will only be turned stays in the tray, and one that is only clicked stays on the board.</summary>
    BoxRootWidgetHandler? InHand => isDrag || !isRotate && currentRoot is { isSet: false } ? currentRoot : null;

    /// <summary>The player's touches don't count now.</summary>
    bool IsBlocked =>
        viewCamera is not { Enabled: true, ActiveInTree: true }
        || curtain is { Active: true }
        || (Scene.IsLocked || ScreenLock.IsLock) && !isTutorial
        || PopupManager.Covers(Owner)
        || isBlockedGame;

    /// <summary>The block that was hit, or -1.</summary>
    int Pick(List<RayHit> hits)
    {
        var (picked, best) = (-1, float.MaxValue);
        foreach (var hit in hits)
        {
            var distance = Vector3.Distance(hit.Object.WorldPosition, hit.Point);
            if (distance >= best)
                continue;
            // A block that flies back can't be taken on its way, but neither does it guard what it flies over.
            var piece = boxRootWidgets.FindIndex(block => block.Owner == hit.Object.Parent);
            if (piece >= 0 && boxRootWidgets[piece].isPermitClick)
                (picked, best) = (piece, distance);
        }
        return picked;
    }

    /// <summary>The block that flies home to this place, or -1: a quick hand takes it again before one sees it arrive.</summary>
    int PickComing(Vector2 pointer)
    {
        var place = viewCamera!.ScreenToWorld(pointer);
        return boxInitRootWidgets.FindIndex(slot => !boxRootWidgets[slot.rootIndex].isPermitClick && IsInGame(slot)
            && slot.boxWidgets.Exists(cell => cell.Owner.FromWorld(place).Length() < 0.5f));
    }

    void Take()
    {
        currentRoot!.Stop();
        (takenFrom, currentRoot.isPermitClick) = (currentRoot.place, true);
        currentRoot.RemoveLastPosition(boardInfos);
        CoverHints();
        if (isRotate)
            currentRoot.Owner.Z = HandDepth;
        else
            PickUp();
        currentRoot.SetShadow(!ISeason.IsRunning);
        SetColorBlock(false);
        StopTutorial();
        CustomJxSoundHelper.Play("se_blockup");
    }

    /// <summary>The block grows into the hand, in front of everything.</summary>
    void PickUp()
    {
        var block = currentRoot!.Owner;
        block.AttachKeepingWorld(clickObject);
        block.Z = 0;
        Hold(LiftSeconds);
    }

    /// <summary>
    /// Where the first cell of a block is while it is held, seen from the pointer: the block hangs centred above that, so high that a
    /// finger doesn't hide it.
    /// </summary>
    static Vector2 PlaceInHand(BoxRootWidgetHandler block)
    {
        var cells = block.CellBounds();
        return new(-cells.Center.X, Lift - cells.Bottom);
    }

    void Hold(float seconds = 0)
    {
        var block = currentRoot!.Owner;
        var isSlow = isRotate || takenFrom is not null; // or it would jump up for a moment at a click that slips
        var ease = isSlow ? Ease.InOutCubic : Ease.OutCubic;
        new Sequence(block)
            .Append(block.MoveTo(PlaceInHand(currentRoot), seconds, ease))
            .Join(block.ScaleTo(1, seconds, ease))
            .Join(currentRoot.MoveShadow(isLifted: true, seconds))
            .Key(currentRoot);
    }

    /// <summary>Shows where the block would land if it were let go now.</summary>
    void ShowLanding()
    {
        var hand = clickObject.WorldPosition.AsVector2();
        var block = Owner.FromWorld(hand + PlaceInHand(currentRoot!)); // it may still be on its way there
        var place = BlockCoordinate.coordinate.WorldToPuzzle(new(block, 0));
        if (currentRoot!.IsValidPosition(boardInfos, place))
            UpdateShadowPosition(place);
        else if (lastFixedShadowPoint is { } last
            && (IsInTray(hand) && !HasOnlySunk(block) || Math.Abs(last.X - place.X) > Reach || Math.Abs(last.Y - place.Y) > Reach))
            HideLanding();
    }

    /// <summary>
    /// The lowest places are so near to the tray that a hand reaches into it while it lays a block there: the shadow must not flicker
    /// whenever it shakes.
    /// </summary>
    bool HasOnlySunk(Vector2 block) =>
        takenFrom is null && Vector2.Distance(block, currentShadowRoot!.Owner.Position.AsVector2()) < BlockCoordinate.coordinate.sizeX;

    void UpdateShadowPosition(Point currentRootPoint)
    {
        var shadow = currentShadowRoot!.Owner;
        if (lastFixedShadowPoint != currentRootPoint)
            shadow.FadeIn(PreviewSeconds);
        lastFixedShadowPoint = currentRootPoint;
        shadow.Position = BlockCoordinate.coordinate.PuzzleToWorld(currentRootPoint) with { Z = LandingDepth };
        shadow.Scale = 1;
    }

    void HideLanding()
    {
        lastFixedShadowPoint = null;
        currentShadowRoot!.Owner.Active = false;
    }
}
