namespace Cellora;

/// <summary>Greys out a button that is only a picture. The kit's buttons have a disabled look of their own.</summary>
[Guarded]
static class ActiveButton
{
    public static readonly Color ACTIVE = Color.White;
    public static readonly Color DEACTIVE = new(0.5f, 0.5f, 0.5f);

    /// <param name="image">The button itself, or a picture directly in it.</param>
    public static void EnableButtonColor(Graphic? image, bool enable)
    {
        if (!IsAlive(image))
            return;
        if (image is not HexButton)
            image.Color = enable ? ACTIVE : DEACTIVE;
        (image as Button ?? image.Parent as Button)?.Interactable = enable;
    }
}
