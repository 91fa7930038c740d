namespace Cellora;

/// <summary>
/// Keeps the sprites and particles below its object just above the canvas that it is or stands in, in their own order.
/// </summary>
sealed class PopupWorldLayerSync : Component
{
    public int offset = 5;

    readonly Dictionary<Graphic, int> baseOrders = [];
    Canvas? canvas;

    protected override void OnEnabled() => canvas = FindCanvas();

    protected override void OnLate()
    {
        if (!IsAlive(canvas))
            canvas = FindCanvas();
        if (canvas is not null)
            Lift(Owner, canvas.Order + offset);
    }

    Canvas? FindCanvas() => Owner as Canvas ?? Owner.FindAbove<Canvas>();

    void Lift(SceneObject item, int order)
    {
        if (item is Graphic graphic and not Element)
        {
            baseOrders.TryAdd(graphic, graphic.Order);
            graphic.Order = order + baseOrders[graphic];
        }
        for (var i = 0; i < item.Children.Count; i++)
            Lift(item.Children[i], order);
    }
}
