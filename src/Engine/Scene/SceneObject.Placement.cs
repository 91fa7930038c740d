using System.Numerics;

namespace Cellora.Engine;

// Where an object stands. Everything is written and read without delay: a world position is right in the same call.
// x and y are turned and scaled by the parents; z only says what lies nearer, so it just adds up, and smaller is nearer.
partial class SceneObject
{
    Vector3 position;
    float rotation;
    Vector2 scale = Vector2.One;
    Matrix3x2 world = Matrix3x2.Identity;
    float worldZ;
    bool moved = true;
    bool resolving;
    bool isUnresolvable;

    /// <summary>Place relative to the parent.</summary>
    public Vector3 Position
    {
        get { Settle(); return position; }
        set
        {
            Settle();
            if (position == value)
                return;
            position = value;
            OnPlaced();
            Touch();
        }
    }

    public virtual float X
    {
        get => Position.X;
        set => Position = Position with { X = value };
    }

    public virtual float Y
    {
        get => Position.Y;
        set => Position = Position with { Y = value };
    }

    public float Z
    {
        get => position.Z;
        set => Position = Position with { Z = value };
    }

    /// <summary>Group opacity: multiplies the opacity of everything below.</summary>
    public float Opacity { get; set; } = 1;

    /// <summary>Makes it a sorting group: this is added to its own order and to that of everything below.</summary>
    public int Lift { get; set; }

    /// <summary>Degrees, counter-clockwise. Kept as given: 720 are two whole turns.</summary>
    public float Rotation
    {
        get => rotation;
        set
        {
            if (rotation == value)
                return;
            rotation = value;
            Touch();
        }
    }

    /// <summary>Degrees by which it is turned away from the player: x makes it look flat, y narrow. Its scale stays.</summary>
    public Vector2 Tilt
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            Touch();
        }
    }

    /// <summary>Scale in both directions; see <see cref="ScaleXY"/> for one of them.</summary>
    public float Scale
    {
        get => ScaleXY.X;
        set => ScaleXY = new(value);
    }

    public Vector2 ScaleXY
    {
        get { Settle(); return scale; }
        set
        {
            if (scale == value)
                return;
            scale = value;
            Touch();
        }
    }

    /// <summary>From this object's space into the world.</summary>
    public Matrix3x2 World
    {
        get { Settle(); return world; }
    }

    public Vector3 WorldPosition
    {
        get { Settle(); return new(world.M31, world.M32, worldZ); }
        set
        {
            var flat = new Vector2(value.X, value.Y);
            var local = Parent is null ? flat : Parent.FromWorld(flat);
            Position = new(local, value.Z - (Parent?.WorldPosition.Z ?? 0));
        }
    }

    public float WorldRotation
    {
        get => rotation + (Parent?.WorldRotation ?? 0);
        set => Rotation = value - (Parent?.WorldRotation ?? 0);
    }

    public Vector2 WorldScale
    {
        get => ScaleXY * (Parent?.WorldScale ?? Vector2.One);
        set
        {
            var above = Parent?.WorldScale ?? Vector2.One;
            ScaleXY = new(above.X == 0 ? 0 : value.X / above.X, above.Y == 0 ? 0 : value.Y / above.Y);
        }
    }

    /// <summary>A point of this object's space, in the world.</summary>
    public Vector2 ToWorld(Vector2 local) => Vector2.Transform(local, World);

    /// <summary>A point of the world, in this object's space; its origin when the object is scaled to nothing.</summary>
    public Vector2 FromWorld(Vector2 point) =>
        Matrix3x2.Invert(World, out var inverse) ? Vector2.Transform(point, inverse) : Vector2.Zero;

    /// <summary>Notes that this object and all below it must work out their place again when somebody asks.</summary>
    protected internal virtual void Touch()
    {
        if (moved)
            return;
        moved = true;
        foreach (var child in children)
            child.Touch();
    }

    /// <summary>For objects that derive their place or scale from something else, a parent's size for example.</summary>
    protected virtual void Resolve(ref Vector2 place, ref Vector2 scale) { }

    /// <summary>Called when <see cref="Position"/> was written.</summary>
    protected virtual void OnPlaced() { }

    /// <summary>Gives the parent the chance to arrange its children before one of them is asked for its place.</summary>
    protected internal virtual void Arrange() { }

    protected void Settle()
    {
        if (!moved || resolving)
            return;

        Parent?.Settle();
        Parent?.Arrange();
        var place = new Vector2(position.X, position.Y);
        resolving = true; // children that it measures ask it for its place
        try
        {
            if (!isUnresolvable)
                Resolve(ref place, ref scale);
        }
        catch
        {
            isUnresolvable = true; // it would only fail again, frame by frame
            foreach (var child in children)
                child.Touch(); // measured before this object had its place, they would lie over the whole screen
            throw;
        }
        finally
        {
            resolving = false;
            SettleAt(place);
        }
    }

    void SettleAt(Vector2 place)
    {
        position = new(place, position.Z);
        var seen = Tilt == Vector2.Zero ? scale : scale * new Vector2(float.CosPi(Tilt.Y / 180), float.CosPi(Tilt.X / 180));
        var turned = rotation == 0
            ? new Matrix3x2(seen.X, 0, 0, seen.Y, place.X, place.Y)
            : Matrix3x2.CreateScale(seen) * Matrix3x2.CreateRotation(rotation * (MathF.PI / 180)) * Matrix3x2.CreateTranslation(place);
        world = Parent is null ? turned : turned * Parent.world;
        worldZ = position.Z + (Parent?.worldZ ?? 0);
        moved = false;
    }
}
