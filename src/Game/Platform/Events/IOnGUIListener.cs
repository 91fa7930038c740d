namespace Cellora;

/// <summary>Draws above all screens without being part of a scene: notes for developers.</summary>
interface IOnGUIListener
{
    /// <summary>Called for every picture. The origin is the upper left corner of the window, and y points up.</summary>
    void OnGUI(Painter painter);
}
