namespace Cellora;

/// <summary>The drawing of the running season. Without one it is empty.</summary>
sealed class SeasonMotif : Element
{
    public SeasonMotif(float size) : base("motif") => Size = new(size);

    /// <summary>For offers: they keep the motif when the player has switched the theme off.</summary>
    public bool IgnoresToggle { get; set; }

    protected override void Draw(Painter painter)
    {
        if ((IgnoresToggle ? ISeason.Running : ISeason.Theme).Motif is { } name && Sprites.Find(name) is { } motif)
            painter.Picture(motif, new(0, 0, motif.Size.X, motif.Size.Y), Rect, Color);
    }
}
