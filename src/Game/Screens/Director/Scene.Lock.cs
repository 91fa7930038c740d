using System.Numerics;

namespace Cellora;

// What keeps the player away from a screen, and the back key.
static partial class Scene
{
    const float EscapeTimeInterval = 1;

    /// <summary>A curtain reaches beyond the view, so that no touch at the very edge gets past.</summary>
    const float CurtainSize = 1.2f;

    const float BannerShare = 5 / 64f;

    static EscapeWatch? escapeWatch;
    static float passTime;

    /// <summary>The game is busy. It is not counted: one <see cref="Unlock"/> ends it.</summary>
    public static bool IsLocked { get; set; }

    /// <summary>Hands the back key to this director's screens. Pages and their popups get it in any case.</summary>
    public static bool EnableAndroidEscapeEvent
    {
        get => escapeWatch is { Enabled: true };
        set => (escapeWatch ??= Scenes.Keep(new SceneObject(nameof(EscapeWatch))).Add<EscapeWatch>()).Enabled = value;
    }

    static IEnumerable<SceneObject> ActiveOverlays =>
        overlayCache.Values.Where(static overlay => IsAlive(overlay) && overlay.Active);

    public static void Lock() => Lock(false, "");

    public static void Lock(bool enableCurtain) => Lock(enableCurtain, "Loading...");

    public static void Lock(string message) => Lock(true, message);

    public static void Lock(bool enableCurtain, string message)
    {
        SetCurtains(CurrentPopup(), true);
        ScreenLock.Lock(enableCurtain, message);
        IsLocked = true;
    }

    public static void Unlock()
    {
        SetCurtains(CurrentPopup(), false);
        ScreenLock.Unlock();
        IsLocked = false;
    }

    public static SceneObject? GetCurtain(SceneObject sceneMember)
    {
        var curtain = sceneMember.Child("curtain");
        Debugger.Assert(curtain is not null, "curtain is null");
        return curtain;
    }

    public static void SetCurtain(SceneObject? sceneMember, bool isOn)
    {
        if (!Holds(IsAlive(sceneMember), "sceneMember is null") || GetCurtain(sceneMember!) is not { } curtain)
            return;
        var box = curtain.FindComponent<BoxCollider>();
        Debugger.Assert(box is not null, "boxCol is null");
        if (isOn && GetCamera(sceneMember) is { } cam)
            box?.Size = new Vector3(cam.View.Size, 1) * CurtainSize;
        sceneMember!.Send("OnCurtainActive", isOn);
        curtain.Active = isOn;
    }

    public static void TurnOnCamera(SceneObject scene, bool isOn)
    {
        scene.FindCameraForObject()?.Enabled = isOn;
        SetCurtain(scene, false);
    }

    /// <summary>Keeps rays from the band at the bottom of the camera's view where the banner lies.</summary>
    public static void BlockBanner(Camera? cam)
    {
        if (!Holds(cam is not null, "cam is null"))
            return;
        var (box, view) = (cam!.FindComponent<BoxCollider>() ?? cam.Add<BoxCollider>(), cam.View);
        box.Size = new(view.Width, view.Height * BannerShare, 0.1f);
        box.Center = new(0, -(1 - BannerShare) * cam.Size, 1);
        box.Enabled = true;
    }

    /// <summary>
    /// Once a frame. A key that the listener stack gets, or would get but for a lock, is not given out a second time.
    /// </summary>
    public static void OnAndroidEscape()
    {
        passTime += Clock.Delta;
        if (!Input.WentBack || passTime < EscapeTimeInterval || IsLocked || ScreenLock.IsAnyHeld)
            return;
        if (EscapeButtonHandler.Instance is not { LockCount: <= 0, Count: 0 })
            return;
        passTime = 0;
        Escape();
    }

    public static void Escape()
    {
        if ((CurrentPopup() ?? CurrentScene()) is { Active: true } target)
            target.Send("OnEscape");
        else
            Debugger.Warning("Escape : Does not response any scene or popup.");
    }

    /// <summary>The curtain of this popup or, without one, those of the scene and its overlays.</summary>
    static void SetCurtains(SceneObject? popup, bool isOn)
    {
        if (popup is not null)
            SetCurtain(popup, isOn);
        else if (CurrentScene() is { } scene)
            foreach (var screen in ActiveOverlays.Prepend(scene).ToArray())
                SetCurtain(screen, isOn);
    }

    sealed class EscapeWatch : Component
    {
        protected override void OnFrame() => OnAndroidEscape();
    }
}
