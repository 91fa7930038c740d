/*
 * Lays out children one after another along one axis, 0 for x and 1 for y. Place has Resize set
 * widths, then heights, and only then sums the sizes and positions each child. The sum is returned
 * as the room needed.
 */
using System.Numerics;

namespace Cellora.Engine;

/// <summary>What rows and columns have in common.</summary>
public abstract class Line(string name, int along) : LayoutGroup(name)
{
    public float Spacing
    {
        get => Gap.X;
        set => Gap = new(value);
    }

    public ChildSize ChildWidth
    {
        get;
        set => Change(ref field, value);
    }

    public ChildSize ChildHeight
    {
        get;
        set => Change(ref field, value);
    }

    protected override Vector2 Place(IReadOnlyList<Element> items, Vector2 room)
    {
        var gaps = Spacing * Math.Max(items.Count - 1, 0);
        Resize(items, 0, ChildWidth, room, gaps); // widths first: the height of a text depends on its width
        Resize(items, 1, ChildHeight, room, gaps);

        var needed = Vector2.Zero;
        needed[along] = gaps;
        foreach (var item in items)
        {
            needed[along] += item.Size[along];
            needed[1 - along] = Math.Max(needed[1 - along], item.Size[1 - along]);
        }

        // Negative when the children need more than the room, so centred ones stick out equally at
        // both ends.
        var at = (room - needed) * Side;
        foreach (var item in items)
        {
            // Across the line each child is aligned by its own size, not the largest one's.
            at[1 - along] = (room[1 - along] - item.Size[1 - along]) * Side[1 - along];
            PlaceAt(item, at);
            at[along] += item.Size[along] + Spacing;
        }
        return needed;
    }

    void Resize(IReadOnlyList<Element> items, int axis, ChildSize kind, Vector2 room, float gaps)
    {
        if (kind == ChildSize.Own)
            return;

        // With room 320, three children and spacing 10, each gets (320 - 20) / 3 = 100.
        var share = axis == along ? (room[axis] - gaps) / items.Count : room[axis];
        foreach (var item in items)
        {
            var size = item.Size;
            size[axis] = kind == ChildSize.Fill ? Math.Max(share, 0) : item.PreferredSize[axis];
            item.Size = size;
        }
    }
}
