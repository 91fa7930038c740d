namespace Cellora;

[Guarded(GuardFamily.Utility)]
static class SceneObjectExtension
{
    public static IHandlerBase? GetHandler(this SceneObject go) => go.FindComponent<IHandlerBase>();

    /// <summary>The camera that shows the object: each screen has its own below the object of its handler.</summary>
    public static Camera? FindCameraForObject(this SceneObject go)
    {
        for (var at = go; at != null; at = at.Parent)
            if (at.GetHandler() != null && at.FindBelow<Camera>(inactive: false) is { } camera)
                return camera;
        return null;
    }
}
