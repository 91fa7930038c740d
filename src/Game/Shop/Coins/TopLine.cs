/*
 * Moves scene objects to a height in the world taken from the top edge of their outermost canvas
 * or from another object. Both ways end in MoveTo, which replaces only Y. Without an object
 * nothing moves.
 */
using Cellora.Quests;

namespace Cellora.Shop;

/// <summary>Lines things up with the coin counter. Only their height in the world changes.</summary>
static class TopLine
{
    public const float TOP_UI_FROM_CANVAS_TOP = PageFrame.BarLine;

    const float UsualViewHeight = 20;

    /// <summary>The obstructed strip at the bottom of the screen, in world units.</summary>
    public static float GetAdditionalHeight =>
        (Camera.Main?.View.Height ?? UsualViewHeight) * ScreenEdges.Bottom / Screen.Height;

    public static void AlignTopUi(SceneObject? rt, float fromCanvasTop = TOP_UI_FROM_CANVAS_TOP)
    {
        if (RootCanvas(rt) is { } canvas)
            MoveTo(rt, canvas.ToWorld(new(0, canvas.Rect.Max.Y - fromCanvasTop)).Y);
    }

    public static void AlignTopUiTo(SceneObject? rt, SceneObject? reference) => AlignBelow(rt, reference, 0);

    /// <summary>
    /// The gap scales with the reference's outermost canvas: at a scale of 0.01, a gap of 50 puts
    /// rt 0.5 world units lower. Outside a canvas the gap counts as world units.
    /// </summary>
    public static void AlignBelow(SceneObject? rt, SceneObject? reference, float gapCanvasPx)
    {
        if (reference is not null)
            MoveTo(rt, reference.WorldPosition.Y - Math.Abs(RootCanvas(reference)?.WorldScale.Y ?? 1) * gapCanvasPx);
    }

    public static QuestButton? FindQuestIcon(Component? root) => root?.Owner.FindBelow<QuestButton>();

    static void MoveTo(SceneObject? thing, float y) => thing?.WorldPosition = thing.WorldPosition with { Y = y };

    /// <summary>
    /// Asks the parents first, so of nested canvases the outermost wins.
    /// </summary>
    static Canvas? RootCanvas(SceneObject? thing) => thing is null ? null : RootCanvas(thing.Parent) ?? thing as Canvas;
}
