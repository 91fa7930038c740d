using Cellora.Flow;

namespace Cellora.Shop;

/// <summary>A bundle as a small card, for a page that shows all that are on offer side by side.</summary>
sealed class BundleBadgeUI : BundleBadge
{
    /// <summary>Levels since the start of the game, before which no bundle of the series is announced.</summary>
    const int PlayedBeforeSeries = 10;

    readonly Icon pile = new("coins_3", 52);
    readonly Label txtRestTime = new("", Fonts.Caption) { Color = Palette.Umber };

    public BundleBadgeUI()
    {
        (Size, Body.Padding, Body.Spacing, txtBundleName.Font) = (new(176, 92), new(8, 0, 8, 0), 6, Fonts.Badge);
        Body.Add(pile);
        Body.Add(new Column { Grows = true, Spacing = -2, With = { txtBundleName, txtRestTime } });
        txtRestTime.Add(new WeekendCountdown(txtRestTime));
    }

    /// <summary>The bundles to announce now, the weekend's first. It may be empty.</summary>
    public static List<BUNDLE_TYPE> GetBadgeList
    {
        get
        {
            List<BUNDLE_TYPE> types = [];
            if (Profile.IsEduUser)
                return types;
            if (BundleBuyPopupHandler.IsCanShowWeekendBundleCondition())
                types.Add(BundleBuyPopupHandler.GetWeekendBundle());
            if (Director.PlayCount >= PlayedBeforeSeries
                && BundleBuyPopupHandler.GetBuyType() is var next and not BUNDLE_TYPE.NONE)
                types.Add(next);
            return types;
        }
    }

    protected override Image Pile => pile;

    protected override Element TimerBg => txtRestTime;

    protected override string NameOf(Bundle bundle) => bundle.BadgeName;
}
