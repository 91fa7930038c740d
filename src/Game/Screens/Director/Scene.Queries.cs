using System.Numerics;

namespace Cellora;

// Questions about screens and what is in them.
static partial class Scene
{
    public static Camera? SceneCamera => GetCamera(CurrentScene());

    public static Camera? PopupCamera => GetCamera(CurrentPopup());

    /// <summary>Only a camera above depth 0 counts.</summary>
    public static Camera? TopOverlayCamera =>
        ActiveOverlays.Select(GetCamera).Where(static cam => cam is { Depth: > 0 }).MaxBy(static cam => cam!.Depth);

    public static Camera? GetCamera(SceneObject? sceneMember)
    {
        if (!Holds(sceneMember is not null, "Scene.GetCamera sceneMember is null"))
            return null;
        var cam = sceneMember!.Child("cam") as Camera;
        Debugger.Assert(cam is not null, "cam is null");
        return cam;
    }

    public static Vector2 GetCameraSizeInWorldSpace(Camera cam) => cam.View.Size;

    /// <summary>Calls a method on every visible screen that has a component of this type; false when there is none.</summary>
    public static bool SendMessage<T>(string messageName, object? param = null, bool requireReceiver = true) where T : class
    {
        SceneObject?[] screens = [CurrentScene(), .. popupStack.Select(static item => item.Popup), .. ActiveOverlays];
        var receivers = Array.FindAll(screens, static screen =>
            screen is { Active: true } && screen.FindComponent<T>() is not null);
        foreach (var screen in receivers)
            screen!.Send(messageName, param, requireReceiver);
        return receivers.Length > 0;
    }

    /// <summary>Looks at the object itself too, and at nothing inactive.</summary>
    public static SceneObject? FindInChildren(SceneObject go, string name) =>
        go.FindAllBelow<SceneObject>(inactive: false).Find(each => each.Name == name);

    public static Component? GetHandlerTyped(SceneObject go, Type type) =>
        go.Components.FirstOrDefault(component => IsAlive(component) && type.IsInstanceOfType(component));

    public static bool HasHandlerTyped(SceneObject go, Type type) => GetHandlerTyped(go, type) is not null;

    /// <summary>The object itself, or the nearest above it, that has such a component.</summary>
    public static SceneObject? FindHandler(SceneObject? go, Type type) =>
        go is null || HasHandlerTyped(go, type) ? go : FindHandler(go.Parent, type);

    public static bool IsSceneRoot(SceneObject go) => HasHandlerTyped(go, typeof(IGameScene));

    public static SceneObject? FindSceneRoot(SceneObject go) => FindHandler(go, typeof(IGameScene));

    /// <summary>What holds the object's place and all its pictures, in the world.</summary>
    public static Rect GetRenderBound(SceneObject go) => go.FindAllBelow<Graphic>(inactive: false).Aggregate(
        Rect.Around(go.ToWorld(Vector2.Zero), Vector2.Zero),
        static (bounds, graphic) => bounds.Union(graphic.WorldBounds));

    /// <summary>The same with its colliders, measured from the object's place.</summary>
    public static Rect GetBound(SceneObject go)
    {
        var bounds = go.FindAllBelow<BoxCollider>(inactive: false)
            .Select(static box => Rect.Around(box.Center.AsVector2(), box.Size.AsVector2()).Transform(box.Owner.World))
            .Aggregate(GetRenderBound(go), static (all, each) => all.Union(each));
        return Rect.Around(bounds.Center - go.ToWorld(Vector2.Zero), bounds.Size);
    }

    /// <summary>Only one family of chips is too slow for it. Phones have them, and some laptops.</summary>
    public static bool SupportsFastBlur() => !Device.GraphicsName.Contains("adreno", StringComparison.OrdinalIgnoreCase);
}
