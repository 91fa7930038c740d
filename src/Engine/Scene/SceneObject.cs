using System.Collections;
using System.Numerics;
using System.Runtime.InteropServices;

namespace Cellora.Engine;

/// <summary>
/// A thing in the world: a name, a place, ordered children and components. A new one stands nowhere: it comes to life when it is
/// added to a living parent or to a scene, so its fields and children can be set before any hook runs.
/// </summary>
/// <remarks>A collection initialiser adds children and components, which gives a layout the shape of its picture.</remarks>
public partial class SceneObject : IEnumerable
{
    static int lastId;

    List<SceneObject> children = [];
    List<Component> components = [];

    public SceneObject() : this("") { }

    public SceneObject(string name) => Name = name.Length > 0 ? name : GetType().Name;

    /// <summary>A number of its own, unique over all objects and components.</summary>
    public int Id { get; private set; } = NextId();

    public string Name { get; set; }

    public string Tag { get; set; } = "Untagged";

    /// <summary>Cameras draw only the layers in their mask.</summary>
    public int Layer { get; set; }

    public SceneObject? Parent { get; private set; }

    public IReadOnlyList<SceneObject> Children => children;

    public IReadOnlyList<Component> Components => components;

    /// <summary>For walks over the whole tree in each frame: an enumerator would be garbage.</summary>
    internal ReadOnlySpan<SceneObject> ChildSpan => CollectionsMarshal.AsSpan(children);

    public bool IsDestroyed { get; internal set; }

    /// <summary>The topmost object above, which may be this one.</summary>
    public SceneObject Root => Parent?.Root ?? this;

    /// <summary>Place among its siblings: later ones are drawn above earlier ones.</summary>
    public int Index
    {
        get => Parent?.children.IndexOf(this) ?? 0;
        set
        {
            if (Parent is null)
                return;
            Parent.children.Remove(this);
            Parent.children.Insert(Math.Clamp(value, 0, Parent.children.Count), this);
            Parent.OnChildrenChanged();
        }
    }

    /// <summary>This object, for layouts that set properties and children in one expression: <c>new Row { Spacing = 8, With = { a, b } }</c>.</summary>
    public SceneObject With => this;

    public void Add(SceneObject child) => child.AttachTo(this);

    public void Add(Component component)
    {
        if (component.Owner is not null)
            throw new InvalidOperationException($"{component} already has an owner; a component can't be moved.");

        component.Owner = this;
        components.Add(component);
        if (ActiveInTree)
            Hooks.Settle(component);
    }

    public T Add<T>() where T : Component, new()
    {
        var component = new T();
        Add(component);
        return component;
    }

    /// <summary>Gives it another parent and keeps its place relative to the parent, so that it moves in the world.</summary>
    public void AttachTo(SceneObject? parent)
    {
        if (parent == Parent)
            return;
        for (var above = parent; above is not null; above = above.Parent)
            if (above == this)
                throw new InvalidOperationException($"'{Name}' can't become a child of '{parent!.Name}', which is below it.");

        var former = Parent;
        former?.children.Remove(this);
        Parent = parent;
        parent?.children.Add(this);
        Touch();
        former?.OnChildrenChanged();
        parent?.OnChildrenChanged();
        RefreshActive();
        if (IsDestroyed && parent is not null)
            Scenes.RemoveLater(this); // moving out of a destroyed parent saves nobody
    }

    /// <summary>Gives it another parent and keeps its place, turn and size in the world.</summary>
    public void AttachKeepingWorld(SceneObject? parent)
    {
        var (position, rotation, scale) = (WorldPosition, WorldRotation, WorldScale);
        AttachTo(parent);
        WorldScale = scale;
        WorldRotation = rotation;
        WorldPosition = position;
    }

    /// <summary>Counts as gone at once, and leaves the tree at the end of the frame.</summary>
    public void Destroy() => Scenes.Destroy(this);

    /// <summary>Destroys it after some game time.</summary>
    public void Destroy(float seconds) => DelayedCalls.Add(this, seconds, Destroy);

    /// <summary>Leaves the tree inside this call, also from within its own click or frame hook.</summary>
    public void DestroyNow() => Scenes.DestroyNow(this);

    /// <summary>Called when children came, went, changed their order or their size.</summary>
    protected internal virtual void OnChildrenChanged() { }

    internal static int NextId() => Interlocked.Increment(ref lastId);

    internal void Forget(Component component) => components.Remove(component);

    IEnumerator IEnumerable.GetEnumerator() => children.GetEnumerator();

    public override string ToString() => $"{GetType().Name} '{Name}'";
}
