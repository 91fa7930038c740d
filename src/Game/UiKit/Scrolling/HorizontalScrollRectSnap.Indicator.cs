namespace Cellora;

// The row of dots that shows which item is the current one.
partial class HorizontalScrollRectSnap
{
    readonly List<Image> icons = [];

    public string ActiveIcon { get; set; } = "";
    public string DeactiveIcon { get; set; } = "";
    public ITEM_INDICATOR_ALIGN ItemIndicatorAlign { get; set => Change(ref field, value); }

    /// <summary>Between two dots.</summary>
    public float IndicatorInterval { get; set => Change(ref field, value); }

    /// <summary>Outwards. At 0 the dots touch their edge of the view from within.</summary>
    public float IndicatorOffset { get; set => Change(ref field, value); }

    public Element IndicatorParent { get; } = new("Indicator");

    public void RefreshIndicator()
    {
        IndicatorParent.Active = ItemIndicatorAlign != ITEM_INDICATOR_ALIGN.DISABLE;
        icons.ForEach(static icon => icon.Active = false);
        if (!IndicatorParent.Active || items.Count == 0)
            return;
        if (IndicatorParent.Parent is null)
            Owner.Add(IndicatorParent);
        for (var i = 0; i < items.Count; i++)
        {
            var icon = GetIcon();
            icon.X = (icon.Width + IndicatorInterval) * (i - (items.Count - 1) / 2f);
        }
        var inset = icons[0].Height / 2 - IndicatorOffset;
        (IndicatorParent.Anchor, IndicatorParent.Y) =
            ItemIndicatorAlign == ITEM_INDICATOR_ALIGN.TOP ? (Anchor.Top, -inset) : (Anchor.Bottom, inset);
        UpdateIndicator();
    }

    public void UpdateIndicator()
    {
        for (var i = 0; i < icons.Count; i++)
            icons[i].Picture = i == lastIndex ? ActiveIcon : DeactiveIcon;
    }

    /// <summary>A dot that is not in use, or a new one.</summary>
    public Image GetIcon()
    {
        if (icons.Find(static known => !known.Active) is not { } icon)
        {
            icons.Add(icon = new Image { Name = "Icon", KeepAspect = true });
            IndicatorParent.Add(icon);
        }
        (icon.Picture, icon.Active) = (DeactiveIcon, true);
        icon.SetNativeSize();
        return icon;
    }

    void Change<T>(ref T setting, T value)
    {
        if (EqualityComparer<T>.Default.Equals(setting, value))
            return;
        setting = value;
        RefreshIndicator();
    }
}
