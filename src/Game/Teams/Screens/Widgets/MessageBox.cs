namespace Cellora.Teams;

/// <summary>An empty box with an arrow that points at what it is about.</summary>
sealed class MessageBox : Image
{
    public MessageBox() : base("menu_bubble_above") => Size = new(240, 126);

    public void SetBoxWidth(float width) => Width = width;
}
