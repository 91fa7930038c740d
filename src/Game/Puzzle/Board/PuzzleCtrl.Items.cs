using System.Numerics;

namespace Cellora;

// Hint, reset and remover. What they cost and who may use them is the screen's business.
partial class PuzzleCtrl
{
    const float HintSeconds = 0.5f;

    /// <summary>Shows where the first block belongs that isn't on its place. Each outline is shown only once.</summary>
    public bool UseHint()
    {
        if (NextHint() is not { } outline)
            return false;
        outline.usedHint = true;
        outline.Owner.Active = true;
        StartHintAnimation(outline);
        BoardEvents.RaiseItemUsed();
        return true;
    }

    public bool IsHintLeft() => NextHint() is not null;

    public void StopHintAnimation() => Solution(false);

    /// <summary>Shows or hides all outlines of the solution.</summary>
    public void Solution(bool isShow) => boxHintRootWidgets.ForEach(outline => outline.Owner.Active = isShow);

    /// <summary>Reset: all blocks go back into the tray. Decoys that were removed stay away.</summary>
    public void UseReply()
    {
        var wasEmpty = RestCount() == 0;
        boxRootWidgets.ForEach(block => block.RemoveLastPosition(boardInfos));
        CustomJxSoundHelper.Play(wasEmpty ? "se_btnclick" : "se_blockreset");
        if (!wasEmpty)
            BoardEvents.RaiseRetried();

        if (isRotateMode || clearing is not null)
        {
            // Blocks get their first turns or fallen cells back.
            int[] decoys = [.. fakeRootWidgets];
            LoadLevel(currentlevel!, _isTutorial: false, _isClearPosition: false, isRotateMode, _isReply: true);
            KeepDecoys(decoys);
            return;
        }
        LetGo();
        isBlockedGame = false;
        CoverHints();
        foreach (var block in boxRootWidgets)
            OnMouseUpAnimation(block, ReturnSeconds);
    }

    public bool IsFakeBlockLeft() => fakeRootWidgets.Count > 0;

    /// <summary>Takes the largest decoy out of the game.</summary>
    public bool UseRemover()
    {
        if (!IsFakeBlockLeft())
            return false;

        var chosen = TakeOut(boxRootWidgets[fakeRootWidgets.MaxBy(piece => boxRootWidgets[piece].boxWidgets.Count)]);
        SetColorBlock(InHand is null);
        CoverHints();
        LetFall(chosen);
        BoardEvents.RaiseItemUsed();
        return true;
    }

    /// <summary>Number of covered cells.</summary>
    public int RestCount() => boardInfos.Count(static cell => cell.index >= 0);

    /// <summary>
    /// A step of the tester's solver: shows the next outline and lays its block there. False when all are shown.
    /// </summary>
    public bool Solve()
    {
        if (boxHintRootWidgets.Find(static outline => !outline.Owner.Active) is not { rootIndex: >= 0 } outline)
            return false;

        outline.Owner.Active = true;
        var block = boxRootWidgets[outline.rootIndex];
        Tweens.Complete(block); // it may still fly home after a reset
        foreach (var place in outline.points)
            if (block.IsValidPosition(boardInfos, place))
            {
                Settle(block, place);
                CoverHints();
                break;
            }
        return true;
    }

    BoxRootWidgetHandler? NextHint()
    {
        foreach (var outline in boxHintRootWidgets.Where(static outline => !outline.usedHint))
        {
            if (OwnerOf(outline.points[0]) is not { } owner)
            {
                Debugger.Verbose("Not Valid");
                return null;
            }
            if (!IsSolved(outline, owner))
                return outline;
        }
        return null;
    }

    BoxRootWidgetHandler TakeOut(BoxRootWidgetHandler decoy)
    {
        fakeRootWidgets.Remove(decoy.rootIndex);
        if (decoy == currentRoot)
            LetGo();
        turnedAt = null; // or the next click near by would take it, though nobody sees it any more
        decoy.RemoveLastPosition(boardInfos);
        return decoy;
    }

    /// <summary>Takes all other decoys out of a level that was just built: the player has removed them before.</summary>
    void KeepDecoys(int[] left)
    {
        foreach (var decoy in fakeRootWidgets.Except(left).ToArray())
            TakeOut(boxRootWidgets[decoy]).Owner.Active = false;
        SetColorBlock(true);
        CoverHints();
    }

    static void LetFall(BoxRootWidgetHandler decoy)
    {
        if (Device.PrefersLessMotion)
        {
            FadeAway(decoy);
            return;
        }
        foreach (var cell in decoy.boxWidgets)
        {
            cell.shouldEffect = false;
            cell.ClearAnimation();
        }
    }

    /// <summary>
    /// The outline appears at twice its size and a quarter turn away, and shrinks into its place around its own middle.
    /// </summary>
    void StartHintAnimation(BoxRootWidgetHandler handler)
    {
        var outline = handler.Owner;
        if (Device.PrefersLessMotion)
        {
            outline.FadeIn(FadeSeconds);
            return;
        }

        var home = outline.Position;
        var centre = handler.CellBounds().Center;
        Show(0);
        Tween.Number(0, 1, HintSeconds, Show).Key(handler);

        void Show(float part)
        {
            (outline.Scale, outline.Rotation) = (2 - part, 90 * (1 - part));
            var turned = Vector2.Transform(centre * outline.Scale, Matrix3x2.CreateRotation(outline.Rotation * MathF.PI / 180));
            outline.Position = part >= 1 ? home : home + new Vector3(centre - turned, 0);
        }
    }

    /// <summary>Tells the outlines what lies on them, so that no wrong block hides a hint.</summary>
    void CoverHints()
    {
        foreach (var outline in boxHintRootWidgets)
        {
            var isSolved = IsSolved(outline, OwnerOf(outline.points[0]) ?? -1);
            for (var i = 0; i < outline.points.Count; i++)
                outline.boxWidgets[i].Cover =
                    isSolved ? CellCover.OwnBlock : OwnerOf(outline.points[i]) >= 0 ? CellCover.OtherBlock : CellCover.None;
        }
    }

    /// <summary>The block that covers a cell, -1 for none; nothing when the board has no such cell.</summary>
    int? OwnerOf(Point point) => boardInfos.Find(cell => cell.point == point)?.index;

    /// <summary>
    /// Whatever lies on the outline's first cell covers exactly the outline, be it another block of the same shape.
    /// </summary>
    bool IsSolved(BoxRootWidgetHandler outline, int owner) =>
        owner >= 0
        && boardInfos.Count(cell => cell.index == owner) == outline.points.Count
        && boardInfos.TrueForAll(cell => cell.index != owner || outline.points.Contains(cell.point));
}
