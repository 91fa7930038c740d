using System.Numerics;

namespace Cellora;

// A hand shows a new player the way of the next block.
partial class PuzzleCtrl
{
    const string FingerAnimation = "StartFingerAnimation";

    /// <summary>
    /// Goes the pointer's way for the first unsolved block whose place is free, over and over. Where none is, it takes away what
    /// lies there. While the player holds a block it stays away.
    /// </summary>
    public void StartTutorial()
    {
        StopTutorial();
        var unsolved = boxHintRootWidgets.FindAll(outline => !IsSolved(outline, OwnerOf(outline.points[0])!.Value));
        if (finger is null || InHand is not null || unsolved.Count == 0)
            return;

        if (unsolved.Find(outline => IntruderOn(outline) is null) is { } next)
        {
            next.Owner.Active = true;
            next.usedHint = true;
            PointTheWay(boxRootWidgets[next.rootIndex], next);
        }
        else
        {
            var intruder = IntruderOn(unsolved[0])!.Value;
            PointTheWay(boxRootWidgets[intruder], boxInitRootWidgets[intruder]);
        }
    }

    /// <summary>The fingertip takes the block and ends where that has to be let go, below the goal.</summary>
    void PointTheWay(BoxRootWidgetHandler block, BoxRootWidgetHandler goal)
    {
        finger!.WorldPosition = block.Owner.WorldPosition with { Z = FingerDepth };
        finger.Active = true;
        var end = new Vector3(goal.Owner.WorldPosition.AsVector2() - PlaceInHand(block), FingerDepth);
        new Sequence(finger)
            .Insert(0.2f, finger.MoveWorldTo(end, 1, Ease.Linear))
            .Pause(0.5f)
            .Key(FingerAnimation)
            .OnComplete(StartTutorial);
    }

    /// <summary>Another block that covers a part of an outline, so that its own would bounce back.</summary>
    int? IntruderOn(BoxRootWidgetHandler outline) =>
        boardInfos.Find(cell => cell.index >= 0 && cell.index != outline.rootIndex && outline.points.Contains(cell.point))?.index;

    public void StopTutorial()
    {
        finger?.Active = false;
        Tweens.Kill(FingerAnimation);
    }
}
