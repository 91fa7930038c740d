using Cellora.Data;

namespace Cellora.Flow;

/// <summary>One of the package page's lists. Each end that has more behind it throws its shadow on the row there.</summary>
sealed class PackageList : Element
{
    /// <summary>Above the first row, for a season's motif.</summary>
    const float Headroom = 20;

    const float ShadeHeight = 8;

    /// <summary>So near to an end, the list counts as being there.</summary>
    const float NearEnd = 0.025f;

    readonly RecyclingList<Package, PackageWidgetHandler> list;
    readonly Plate topShadowLimit = Shadow(Anchor.FillTop, 1);
    readonly Plate bottomShadowLimit = Shadow(Anchor.FillBottom, 0);

    Package? next;

    public PackageList(Action<Package> chosen)
    {
        Anchor = Anchor.Fill;
        Add(list = new(() => new(chosen), (row, package) => row.SetData(package, package == next))
        {
            Anchor = Anchor.Fill, SizeDelta = new(-2 * PageFrame.Margin, 0),
            HeightOf = PackageWidgetHandler.HeightOf, Headroom = Headroom,
        });
        Add(topShadowLimit);
        Add(bottomShadowLimit);
        list.Scrolled += ShowShadows;
    }

    /// <summary>1 is the top, 0 the bottom.</summary>
    public float ScrollValue => Math.Clamp(list.VerticalPart, 0, 1);

    /// <summary>Opens with the package last played in the middle; if that isn't among them, at the given scroll value.</summary>
    public void Show(Package[] packages, float scrollValue = 1)
    {
        next = PackageShelves.NextToPlay(packages);
        list.Show(packages, () =>
        {
            if (Array.FindIndex(packages, PackageShelves.IsLastPlayed) is >= 0 and var recent)
                list.ScrollTo(recent);
            else
                list.VerticalPart = scrollValue;
        });
        ShowShadows();
    }

    public void UnLockAnimation()
    {
        for (var i = 0; i < list.Items.Count; i++)
            list.RowOf(i)?.UnLockAnimation();
    }

    void ShowShadows()
    {
        var isLong = list.Content!.Height > list.Height;
        Throw(topShadowLimit, isLong && ScrollValue <= 1 - NearEnd ? PartOnRow(0) : 0);
        Throw(bottomShadowLimit, isLong && ScrollValue >= NearEnd ? PartOnRow(list.Height - ShadeHeight) : 0);

        static void Throw(Plate shadow, float part) => (shadow.Active, shadow.Opacity) = (part > 0, part);
    }

    /// <summary>
    /// How much of a shadow shows. Between two rows it would be a bar of its own, and at a row's round corners it would stand out; it
    /// fades on the way there, for a moving list would make it blink.
    /// </summary>
    /// <param name="place">Of the shadow, from the list's upper edge.</param>
    float PartOnRow(float place)
    {
        var top = place + list.Content!.Y;
        for (var i = 0; i < list.Items.Count; i++)
            if (list.RowOf(i) is { } row)
            {
                var (first, last) = (row.Surface.Radius - row.Y, row.Height - row.Surface.Radius - row.Y - ShadeHeight);
                if (top > first && top < last)
                    return Math.Min(Math.Min(top - first, last - top) / ShadeHeight, 1);
            }
        return 0;
    }

    static Plate Shadow(Anchor edge, float pivot) =>
        new(Palette.Shadow) { Anchor = edge, Pivot = new(0.5f, pivot), SizeDelta = new(-2 * PageFrame.Margin, ShadeHeight) };
}
