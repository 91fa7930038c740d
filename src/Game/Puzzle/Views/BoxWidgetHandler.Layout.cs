using System.Numerics;

namespace Cellora;

partial class BoxWidgetHandler
{
    /// <summary>How far below a cell its shadow falls, on the tray and under the hand.</summary>
    public const float RestingShadow = 0.1f;
    public const float LiftedShadow = 0.25f;

    const float ShadowDarkness = 0.22f;

    /// <summary>
    /// Thin blocks are easier to grab when their cells reach a little beyond their edge; of two cells the nearer one counts.
    /// </summary>
    const float Grip = 1.2f;

    /// <summary>The template "widgets/BoxWidget". A cell is one unit wide.</summary>
    public static SceneObject Layout()
    {
        var cell = new BoxWidgetHandler();
        return new SceneObject
        {
            cell,
            (cell.boxCollider = new BoxCollider { Size = new Vector3(Grip, Grip * 0.866f, 0.2f) }),
            (cell.shadow = new Sprite { Position = new(0, -RestingShadow, 0.5f), Color = Palette.Ink.Fade(ShadowDarkness) }),
            (cell.outline = new Sprite { Z = 0.1f, Active = false }),
            (cell.sprite = new Sprite()),
        };
    }
}
