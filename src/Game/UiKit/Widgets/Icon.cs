namespace Cellora;

/// <summary>A drawing in a square. Those named "icon_…" are white, and are given the colour of the text beside them.</summary>
sealed class Icon : Image
{
    public Icon(string picture, float size, Color? color = null) : base(picture) =>
        (Size, KeepAspect, Color) = (new(size), true, color ?? Color.White);
}
