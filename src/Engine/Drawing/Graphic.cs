namespace Cellora.Engine;

/// <summary>Something that can be seen. World graphics and canvases share one sorting order.</summary>
public abstract class Graphic(string name = "") : SceneObject(name)
{
    /// <summary>Multiplied with the picture's own colours; white changes nothing.</summary>
    public Color Color { get; set; } = Color.White;

    public float Alpha
    {
        get => Color.A;
        set => Color = Color with { A = value };
    }

    /// <summary>Hides only this picture: children, components and colliders go on.</summary>
    public bool Visible { get; set; } = true;

    /// <summary>Greater is drawn later. With the same order the smaller z is nearer, and then the later in the tree.</summary>
    public int Order { get; set; }

    /// <summary>What the picture covers, in the space of this object.</summary>
    public abstract Rect Bounds { get; }

    public Rect WorldBounds => Bounds.Transform(World);

    /// <summary>For what leaves its bounds: it is drawn even when they are out of view.</summary>
    internal virtual bool Roams => false;

    /// <summary>Draws in the space of this object, y up. A frame may ask more than once, so it moves nothing on.</summary>
    protected internal abstract void Draw(Painter painter);

    /// <summary>It could not be laid out or drawn, and would fill the log frame by frame.</summary>
    internal void HideFailed(Exception exception)
    {
        Visible = false;
        Log.Error($"Drawing {this}, which is hidden from now on", exception);
    }
}
