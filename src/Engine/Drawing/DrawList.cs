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

    public List<Camera> Cameras { get; } = [];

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
        Cameras.Sort(static (a, b) => a.Depth.CompareTo(b.Depth));
        Sort();
    }

    public void Clear()
    {
        entries.Clear();
        ranks.Clear();
        Clips.Clear();
        Cameras.Clear();
    }

    void Visit(SceneObject item, in DrawScope above)
    {
        if (!item.Active || item.IsDestroyed || item.Opacity <= 0 && !forPointer)
            return;

        var scope = above with { Opacity = above.Opacity * item.Opacity };
        if (item is Graphic graphic)
            scope = Add(graphic, scope);
        else if (item is Camera { Enabled: true } camera)
            Cameras.Add(camera);
        foreach (var child in item.ChildSpan)
            Visit(child, scope);
    }

    DrawScope Add(Graphic graphic, DrawScope scope)
    {
        if (!scope.OnCanvas && graphic is Canvas canvas)
            scope = scope with { OnCanvas = true, Camera = canvas.Camera, Order = canvas.Order, Height = HeightOf(canvas) };
        else if (scope.OnCanvas && graphic.Order != 0 && graphic.Order != scope.Order)
            scope = scope with { Clip = NoClip, Order = graphic.Order, Height = HeightOf(graphic) };

        if (forPointer ? HitTest.Catches(graphic) : graphic.Visible && graphic.Color.A > 0)
        {
            ranks.Add(new(scope.OnCanvas ? scope.Height : HeightOf(graphic), entries.Count));
            entries.Add(new(graphic, scope.Opacity, scope.Clip, scope.OnCanvas, scope.Camera));
        }
        if (graphic is not Element { Clips: true } element)
            return scope;

        Clips.Add((element, scope.Clip));
        return scope with { Clip = Clips.Count - 1 };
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

    static ulong HeightOf(Graphic graphic) => DrawRank.HeightOf(graphic.Order, graphic.WorldPosition.Z);
}
