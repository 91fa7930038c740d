namespace Cellora;

/// <summary>What pages, popups and overlays have in common: a name, a layout and the four hooks.</summary>
abstract class ScreenHandler : Component, IHandler
{
    /// <summary>Makes the object that carries this handler and its layout. It is not alive yet.</summary>
    public SceneObject Build(string name)
    {
        var root = new SceneObject(name) { this };
        var layout = Layout();
        root.Add(layout is Element and not Canvas ? new Canvas("Canvas") { layout } : layout);
        OnBuilt();
        return root;
    }

    public string GetName() => Owner.Name;

    public virtual void Show() => Owner.Active = true;

    public virtual void Hide() => Owner.Active = false;

    /// <summary>The screen is active and about to be seen: it shows its data here.</summary>
    public virtual void OnWillEnter(object? param) { }

    public virtual void OnDidEnter(object? param) { }

    public virtual void OnWillLeave() { }

    public virtual void OnDidLeave() { }

    /// <summary>An element gets a canvas around it. A screen with cameras or several canvases returns a plain object.</summary>
    protected abstract SceneObject Layout();

    protected virtual void OnBuilt() { }
}
