namespace Cellora.Shop;

/// <summary>A card that announces a bundle and opens its popup. It is hidden until it is given one.</summary>
abstract class BundleBadge : ListRow
{
    protected readonly Label txtBundleName = new("", Fonts.Name) { Align = Align.Left, Color = Palette.Slate };

    protected BundleBadge() => (Name, Active, Clicked) = ("bundle", false, OnClickBuy);

    public BUNDLE_TYPE Type { get; private set; } = BUNDLE_TYPE.NONE;

    protected abstract Image Pile { get; }

    /// <summary>The countdown with its ground.</summary>
    protected abstract Element TimerBg { get; }

    /// <summary>A type that is no bundle hides the badge.</summary>
    [Guarded]
    public void SetType(BUNDLE_TYPE type)
    {
        var bundle = Bundle.Of(type);
        (Type, Active, TimerBg.Active) = (type, bundle is not null, Bundle.IsWeekend(type));
        if (bundle is not null)
            (Pile.Picture, txtBundleName.Text) = (bundle.Picture, NameOf(bundle));
    }

    protected abstract string NameOf(Bundle bundle);

    [Guarded]
    protected void OnClickBuy()
    {
        if (!Profile.IsEduUser)
            PopupManager.Show(BundleBuyPopupHandler.Name, Type);
    }
}
