using System.Runtime.InteropServices;

namespace Cellora.Engine;

/// <summary>
/// Everything that is visible in this frame, sorted. The elements of a canvas share its place and keep the order of the tree, unless
/// one has an <see cref="Graphic.Order"/> of its own: that one leaves the canvas and its clips with all its children.
/// </summary>
/// <param name="forPointer">Lists what the pointer can hit instead, faded things included: it finds them in the reverse order.</param>
sealed class DrawList(bool forPointer = false)
{
    public const int NoClip = -1;

    readonly List<DrawEntry> entries = [];
    readonly List<DrawRank> ranks = [];
    readonly List<Camera> cameras = [];
    readonly List<(Camera Camera, int Order)> orderedCameras = [];

    /// <summary>In the order of drawing.</summary>
    public List<DrawPass> Passes { get; } = [];

    /// <summary>Elements that clip, each with the next one around it.</summary>
    public List<(Element Element, int Outer)> Clips { get; } = [];

    /// <summary>In the order of drawing.</summary>
    public ReadOnlySpan<DrawRank> Ranks => CollectionsMarshal.AsSpan(ranks);

    public ref readonly DrawEntry this[DrawRank rank] => ref CollectionsMarshal.AsSpan(entries)[rank.Index];

    public void Fill()
    {
        Clear();
        var scenes = Scenes.Loaded;
        for (var i = 0; i < scenes.Count; i++)
            Visit(scenes[i], new(1, NoClip, false, null, 0, 0));
        PlanPasses();
        Sort();
    }

    public void Clear()
    {
        entries.Clear();
        ranks.Clear();
        Clips.Clear();
        cameras.Clear();
        orderedCameras.Clear();
        Passes.Clear();
    }

    void Visit(SceneObject item, in DrawScope above)
    {
        if (!item.Active || item.IsDestroyed || item.Opacity <= 0 && !forPointer)
            return;

        var scope = above with { Opacity = above.Opacity * item.Opacity, Lift = above.Lift + item.Lift };
        if (item is Graphic graphic)
            scope = TryAdd(graphic, scope);
        else if (item is Camera { Enabled: true, Order: { } order } ordered)
            orderedCameras.Add((ordered, order + scope.Lift));
        else if (item is Camera { Enabled: true } camera)
            cameras.Add(camera);
        foreach (var child in item.ChildSpan)
            Visit(child, scope);
    }

    DrawScope TryAdd(Graphic graphic, in DrawScope scope)
    {
        try { return Add(graphic, scope); }
        catch (Exception exception)
        {
            graphic.HideFailed(exception);
            return scope;
        }
    }

    DrawScope Add(Graphic graphic, DrawScope scope)
    {
        var order = graphic.Order + scope.Lift;
        var height = HeightOf(graphic, order); // lays it out, so a mistake in there shows here and not to whoever reads the list
        if (!scope.OnCanvas && graphic is Canvas canvas)
            scope = scope with { OnCanvas = true, Camera = canvas.Camera, Order = order, Height = height };
        else if (scope.OnCanvas && (graphic.Order != 0 || graphic.Lift != 0) && order != scope.Order)
            scope = scope with { Clip = NoClip, Order = order, Height = height };

        if (forPointer ? HitTest.Catches(graphic) : graphic.Visible && graphic.Color.A > 0)
        {
            ranks.Add(new(scope.OnCanvas ? scope.Height : height, entries.Count));
            entries.Add(new(graphic, scope.Opacity, scope.Clip, scope.OnCanvas, scope.Camera));
        }
        if (graphic is not Element { Clips: true } element)
            return scope;

        Clips.Add((element, scope.Clip));
        return scope with { Clip = Clips.Count - 1 };
    }

    void PlanPasses()
    {
        cameras.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        orderedCameras.Sort(static (a, b) => a.Order.CompareTo(b.Order));
        foreach (var camera in cameras)
            Passes.Add(new(camera));

        var lowest = int.MinValue;
        foreach (var (camera, order) in orderedCameras)
        {
            Passes.Add(new(null, lowest, order));
            Passes.Add(new(camera));
            lowest = order + 1;
        }
        Passes.Add(new(null, lowest));
    }

    /// <summary>Most screens come out of the tree in the right order already.</summary>
    void Sort()
    {
        var all = CollectionsMarshal.AsSpan(ranks);
        for (var i = 1; i < all.Length; i++)
            if (all[i].Height < all[i - 1].Height)
            {
                all.Sort();
                return;
            }
    }

    static ulong HeightOf(Graphic graphic, int order) => DrawRank.HeightOf(order, graphic.WorldPosition.Z);
}
