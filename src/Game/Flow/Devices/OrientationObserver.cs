/*
 * Checks the rotation about once a second and keeps the result in the static Orientation. A change
 * only marks a turn as pending; OnFrame raises OnChange once the screen's width and height match
 * the new shape. The system's lock is read at creation and whenever the focus event comes, and
 * while it holds, the answer is portrait.
 */
using Cellora.Consent;

namespace Cellora.Flow;

/// <summary>Looks once a second whether the screen stands or lies, and obeys the system's rotation lock.</summary>
[Guarded]
sealed class OrientationObserver : Component
{
    /// <summary>
    /// Starts at 1, so the first frame with any delta already makes a check.
    /// </summary>
    float tick = 1;
    bool isLocked;
    bool isTurning;

    static OrientationObserver() => App.Resetting += static () => (OnChange, Orientation) = (null, default);

    /// <summary>Raised when the screen has taken the new shape, which is some frames after it was turned.</summary>
    public static event Action<ScreenOrientation>? OnChange;

    public static ScreenOrientation Orientation { get; private set; }

    public IScreenRotation Rotation { get; init; } = new WindowRotation();

    /// <summary>
    /// Equal sides match neither shape, so a square window keeps the change pending.
    /// </summary>
    static bool HasTakenShape =>
        Orientation == ScreenOrientation.Portrait ? Screen.Width < Screen.Height : Screen.Height < Screen.Width;

    public bool IsPortrait() => isLocked || Rotation.Orientation switch
    {
        ScreenOrientation.LandscapeLeft or ScreenOrientation.LandscapeRight => false,
        ScreenOrientation.AutoRotation => !Rotation.AllowsLandscape,
        _ => true,
    };

    /// <summary>The system's own lock can't be lifted.</summary>
    public void OrientationLock(bool isLock)
    {
        if (isLocked && !isLock)
            return;
        Rotation.AllowAutoRotation(!isLock);
        if (!isLock)
            Rotation.TurnTo(ScreenOrientation.AutoRotation);
    }

    protected override void OnCreated()
    {
        Orientation = Rotation.Orientation;
        UpdateScreenLock();
        Subscribe(App.Focused, _ => UpdateScreenLock());
    }

    [NonTryCatchable]
    protected override void OnFrame()
    {
        if (isTurning && HasTakenShape)
        {
            isTurning = false;
            OnChange.Raise(Orientation);
        }
        if ((tick += Clock.Delta) <= 1)
            return;
        // Keeps the remainder: 1.02 leaves 0.02, so the checks don't drift.
        tick -= 1;
        SetOrientation(IsPortrait() ? ScreenOrientation.Portrait : ScreenOrientation.LandscapeLeft);
    }

    void SetOrientation(ScreenOrientation ori)
    {
        if (Orientation != ori)
            (Orientation, isTurning) = (ori, true);
    }

    void UpdateScreenLock()
    {
        if (Rotation.IsRotationLock == isLocked)
            return;
        // Flipped before the call, because OrientationLock refuses to unlock while isLocked is
        // still true.
        isLocked = !isLocked;
        OrientationLock(isLocked);
        if (!isLocked || Orientation == ScreenOrientation.Portrait)
            return;
        Rotation.TurnTo(ScreenOrientation.Portrait);
        SetOrientation(ScreenOrientation.Portrait);
    }
}
