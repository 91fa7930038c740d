using System.Numerics;

namespace Cellora.Gallery;

/// <summary>
/// Where the wild player sits: the way from his hands to the game, and from the game to a screen. This one feeds the input
/// itself and shows nothing. The journeys have one with a real window.
/// </summary>
class WildDesk
{
    /// <summary>At each start of the game, when the screen has its first size again.</summary>
    public virtual void Open() { }

    public virtual void BeginFrame() { }

    public virtual void EndFrame() { }

    public virtual void Move(Vector2 place) => Input.Move(place);

    public virtual void Press(Vector2 place) => Input.Press(place);

    public virtual void Release(Vector2 place) => Input.Release(place);

    public virtual void Scroll(Vector2 notches) => Input.Scroll(notches);

    public virtual void KeyDown(Key key) => Input.KeyDown(key);

    public virtual void KeyUp(Key key) => Input.KeyUp(key);

    public virtual void Type(string text) => Input.Type(text);

    public virtual void Resize(int width, int height) => Screen.Resize(width, height);

    public virtual void Minimise()
    {
        App.SetFocused(false);
        App.SetPaused(true);
    }

    public virtual void Restore()
    {
        App.SetPaused(false);
        App.SetFocused(true);
    }
}
