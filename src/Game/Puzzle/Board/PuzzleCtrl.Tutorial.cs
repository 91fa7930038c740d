namespace Cellora;

// A hand shows a new player the way of the next block.
partial class PuzzleCtrl
{
    const string FingerAnimation = "StartFingerAnimation";

    /// <summary>Points from the first unsolved block to its outline, over and over.</summary>
    public void StartTutorial()
    {
        StopTutorial();
        var next = boxHintRootWidgets.Find(outline => !IsSolved(outline, OwnerOf(outline.points[0])!.Value));
        if (finger is null || next is null)
            return;

        next.Owner.Active = true;
        next.usedHint = true;
        finger.WorldPosition = boxRootWidgets[next.rootIndex].Owner.WorldPosition with { Z = FingerDepth };
        finger.Active = true;
        new Sequence(finger)
            .Insert(0.2f, finger.MoveWorldTo(next.Owner.WorldPosition with { Z = FingerDepth }, 1, Ease.Linear))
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
