namespace Cellora;

/// <summary>
/// The child "curtain" of one of the older director's screens: unseen, it stops rays and the pointer before the screen.
/// </summary>
sealed class ScreenCurtain : SceneObject
{
    const float Nearest = -1000;

    public ScreenCurtain(Camera cam) : base("curtain")
    {
        Z = Nearest;
        Add(new BoxCollider());
        Add(new Canvas { Camera = cam, Order = DrawOrder.Overlay, CatchesPointer = true });
    }
}
