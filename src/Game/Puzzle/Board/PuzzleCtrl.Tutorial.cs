using System.Numerics;

namespace Cellora;

// A hand shows a new player the way of the next block.
partial class PuzzleCtrl
{
    const string FingerAnimation = "StartFingerAnimation";

    /// <summary>
    /// Goes the pointer's way for the first unsolved block, over and over: its fingertip takes the block and ends where that has to
    /// be let go, below the outline.
    /// </summary>
    public void StartTutorial()
    {
        StopTutorial();
        var next = boxHintRootWidgets.Find(outline => !IsSolved(outline, OwnerOf(outline.points[0])!.Value));
        if (finger is null || next is null)
            return;

        next.Owner.Active = true;
        next.usedHint = true;
        var block = boxRootWidgets[next.rootIndex];
        finger.WorldPosition = block.Owner.WorldPosition with { Z = FingerDepth };
        finger.Active = true;
        var goal = new Vector3(next.Owner.WorldPosition.AsVector2() - PlaceInHand(block), FingerDepth);
        new Sequence(finger)
            .Insert(0.2f, finger.MoveWorldTo(goal, 1, Ease.Linear))
            .Pause(0.5f)
            .Key(FingerAnimation)
            .OnComplete(StartTutorial);
    }

    public void StopTutorial()
    {
        finger?.Active = false;
        Tweens.Kill(FingerAnimation);
    }
}
