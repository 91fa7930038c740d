using System.Collections;

namespace Cellora.Play;

/// <summary>The bar of the brain mode, along which a walker goes from mark to mark towards a star.</summary>
sealed partial class BrainProgressBarControl : Component
{
    /// <summary>Seconds without a step after which the walker fidgets.</summary>
    const float NonMoveDetected = 3;

    /// <summary>Steps in a second. The one to the star is faster.</summary>
    const float MoveSpeed = 1.5f;
    const float LastStepSpeed = 2.25f;

    /// <summary>Steps that wait for the running one; true is forward.</summary>
    readonly Queue<bool> queMove = [];

    float[] places = [0, 1];
    int nowStep;
    float onResetTime;
    bool onAnimation;

    /// <summary>From 0 to 1.</summary>
    public float Progress
    {
        get;
        private set
        {
            field = value;
            ShowProgress();
        }
    }

    public bool IsCompleteProgress => Progress == 1;

    public int LastMark => places.Length - 1;

    /// <summary>The mark on which the walker will stand when he has gone all steps.</summary>
    public int Destination => nowStep + queMove.Sum(static forward => forward ? 1 : -1);

    protected override void OnFrame()
    {
        if (onAnimation || Scene.IsPopupShowing || PopupManager.CurrentPopup is not null)
            return;
        onResetTime += Clock.Delta;
        if (onResetTime <= NonMoveDetected)
            return;
        onResetTime -= NonMoveDetected;
        walker.Fidget();
    }

    /// <summary>Lays the marks out for a level of so many blocks, and puts the walker on the first.</summary>
    [Guarded]
    public void ResetProgress(int blocks)
    {
        StopRoutines();
        queMove.Clear();
        (places, nowStep, onResetTime, onAnimation) = (BrainMarks.For(blocks), 0, 0, false);
        PlaceMarks();
        Progress = 0;
        walker.Stand();
    }

    /// <param name="forward">Towards the star.</param>
    /// <param name="exact">The block lies on its own place, which makes him glad.</param>
    [Guarded]
    public void DoStep(bool forward, bool exact)
    {
        onResetTime = 0;
        if (forward ? Destination == LastMark : Destination == 0)
            R7NLogger.LogError("on out of range");
        else if (onAnimation)
            queMove.Enqueue(forward);
        else
            Run(CoWalk(forward, exact));
    }

    IEnumerator CoWalk(bool forward, bool exact)
    {
        onAnimation = true;
        do
        {
            var (from, to) = (places[nowStep], places[nowStep += forward ? 1 : -1]);
            walker.Walk(forward, exact);
            CustomJxSoundHelper.Play(StepSound(forward));
            for (var part = 0f; part < 1;)
            {
                yield return null;
                part += Clock.Delta * (nowStep == LastMark ? LastStepSpeed : MoveSpeed);
                Progress = part >= 1 ? to : float.Lerp(from, to, part);
            }
            exact = false;
        }
        while (queMove.TryDequeue(out forward));
        onAnimation = false;
        walker.Stand();
    }

    static string StepSound(bool forward) =>
        FormattableString.Invariant($"brain_{(forward ? Chance.ForLooks.Next(1, 5) : Chance.ForLooks.Next(11, 14)):00}");
}
