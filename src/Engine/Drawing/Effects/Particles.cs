using System.Numerics;
using SkiaSharp;

namespace Cellora.Engine;

/// <summary>
/// A burst of small pictures: confetti, sparks, the pieces of a cleared board. Lengths are units of the world; on a canvas it needs a
/// scale of 48. Without pictures the pieces are plain slips of paper.
/// </summary>
public class Particles : Graphic
{
    readonly SpriteImage?[] images;
    Particle[] flying = [];
    double start;
    float? stopped;

    public Particles(params string[] pictures) : base("particles")
    {
        images = Array.ConvertAll(pictures, Sprites.Find);
        Add(new PlayWhenEnabled(this));
    }

    public int Count { get; set; } = 60;

    /// <summary>Seconds in which the pieces set off.</summary>
    public float Duration { get; set; } = 0.2f;

    /// <summary>Starts over and over until it is stopped.</summary>
    public bool Loops { get; set; }

    /// <summary>Plays by itself whenever it becomes active.</summary>
    public bool PlaysWhenActive { get; set; } = true;

    /// <summary>The pieces set off anywhere in a rectangle of this size.</summary>
    public Vector2 Area { get; set; }

    public Between Life { get; set; } = (1.5f, 2.5f);

    public Between Speed { get; set; } = (6, 14);

    /// <summary>Degrees; 90 is upwards.</summary>
    public Between Direction { get; set; } = (50, 130);

    /// <summary>Degrees in a second.</summary>
    public Between Spin { get; set; } = (-360, 360);

    /// <summary>Scale of the pictures, or length of the slips.</summary>
    public Between Size { get; set; } = (0.2f, 0.4f);

    public Vector2 Gravity { get; set; } = new(0, -12);

    /// <summary>How much the air slows the pieces down; 0 is not at all.</summary>
    public float Drag { get; set; } = 1.5f;

    public Color[] Colors { get; set; } = [Color.White];

    public bool IsPlaying => flying.Length > 0 && Now < (stopped ?? (Loops ? float.MaxValue : Duration)) + Life.To;

    /// <summary>Where the pieces set off.</summary>
    public override Rect Bounds => Rect.Around(Vector2.Zero, Area);

    internal override bool Roams => true;

    /// <summary>Seconds since the start.</summary>
    float Now => (float)(Clock.Time - start);

    public void Play()
    {
        (start, stopped) = (Clock.Time, null);
        flying = new Particle[Count];
        for (var i = 0; i < Count; i++)
            flying[i] = Make(Chance.ForLooks, i);
    }

    /// <summary>No more pieces set off; those that fly go on.</summary>
    public void Stop() => stopped ??= Now;

    /// <summary>All pieces are gone at once.</summary>
    public void Clear() => flying = [];

    protected internal override void Draw(Painter painter)
    {
        var now = Now;
        var round = Duration + Life.To;
        foreach (ref readonly var piece in flying.AsSpan())
        {
            var birth = piece.Birth;
            if (Loops && now > birth)
                birth += MathF.Floor((now - birth) / round) * round;
            var age = now - birth;
            if (age >= 0 && age < piece.Life && (stopped is null || birth <= stopped))
                Draw(painter, piece, age);
        }
    }

    void Draw(Painter painter, in Particle piece, float age)
    {
        var canvas = painter.Canvas;
        var place = piece.At(age, Gravity, Drag);
        var color = (piece.Color * Color).Fade(Math.Min(1, 4 * (1 - age / piece.Life))); // fades in its last quarter
        canvas.Save();
        canvas.Translate(place.X, place.Y);
        canvas.RotateDegrees(piece.Angle + piece.Spin * age);
        if (piece.Image is { } image)
            painter.Picture(image, Rect.Around(Vector2.Zero, image.Size * (piece.Size / Screen.UnitsPerWorld)), color);
        else
        {
            var height = piece.Size * 0.3f * MathF.Cos(piece.Angle + age * 8); // paper turns over as it falls
            canvas.DrawRect(new SKRect(-piece.Size / 2, -Math.Abs(height), piece.Size / 2, Math.Abs(height)), painter.Fill(color));
        }
        canvas.Restore();
    }

    Particle Make(Random random, int index)
    {
        var (sin, cos) = MathF.SinCos(Direction.Pick(random) * MathF.PI / 180);
        return new(
            Duration * index / Count, Life.Pick(random),
            Area * new Vector2(random.NextSingle() - 0.5f, random.NextSingle() - 0.5f),
            new Vector2(cos, sin) * Speed.Pick(random),
            random.NextSingle() * 360, Spin.Pick(random), Size.Pick(random),
            Colors[index % Colors.Length], images.Length == 0 ? null : images[index % images.Length]);
    }

    sealed class PlayWhenEnabled(Particles particles) : Component
    {
        protected internal override void OnEnabled()
        {
            if (particles.PlaysWhenActive)
                particles.Play();
        }
    }
}
