using System.Numerics;

namespace Cellora.Play;

/// <summary>Shows over and over how a block is turned. The first time, its button waits until that was seen once.</summary>
[Guarded]
sealed partial class RotateTutorialPopupHandler : PopupHandler
{
    const float Pressed = 0.8f;
    const float Turn = 60;

    static readonly Vector2 slide = new(52.8f, 72);

    public override void OnWillEnter(object? param)
    {
        var tutorials = DataContainer.Data.tutorialdata;
        okButton.Active = !tutorials.record.isFirstRotate;
        tutorials.SaveMarked("RotateTutorialPopupHandler.OnEnterPopup", static shown => shown.isFirstRotate = false);
        PlayAnimation();
    }

    public override void OnWillLeave() => StopAnimation();

    public override void OnEscape() => Close();

    /// <summary>The finger taps, the block turns, and then the finger drags it away.</summary>
    void PlayAnimation() => new Sequence(this)
        .CallAt(0, ShowStart)
        .Insert(0.5f, finger.ScaleTo(Pressed, 0.5f))
        .Insert(0.6f, textTap.OpacityTo(1, 0.2f))
        .CallAt(0.6f, () => outline.Active = true)
        .Insert(1, textTap.OpacityTo(0, 0.1f))
        .Insert(1, finger.ScaleTo(1, 0.5f))
        .CallAt(1, () => outline.Active = false)
        .Insert(1, block.RotateTo(Turn, 0.2f))
        .CallAt(1, () => TurnCells(-Turn))
        .Insert(2, finger.ScaleTo(Pressed, 0.5f))
        .CallAt(2, () => okButton.Active = true)
        .CallAt(2.2f, () => outline.Active = true)
        .Insert(2.5f, block.OffsetTo(slide, 0.5f))
        .Insert(2.5f, finger.OffsetTo(slide, 0.5f))
        .Loop()
        .Key(this);

    void StopAnimation()
    {
        Tweens.Kill(this);
        ShowStart();
        okButton.Active = true;
    }

    void ShowStart()
    {
        (block.Offset, block.Rotation, finger.Offset, finger.Scale) = (Vector2.Zero, 0, Vector2.Zero, 1);
        (outline.Active, textTap.Opacity) = (false, 0);
        TurnCells(0);
    }

    /// <summary>Against the block, so that the light stays on top of each tile.</summary>
    void TurnCells(float degrees)
    {
        foreach (var cell in boxWidget.Children)
            cell.Rotation = degrees;
    }
}
