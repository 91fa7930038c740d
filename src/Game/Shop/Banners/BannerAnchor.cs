using System.Collections;

namespace Cellora.Shop;

/// <summary>Keeps an object of the world just above the banner.</summary>
[Guarded]
class BannerAnchor : Component
{
    const float UsualDpi = 160;
    const float MillimetresPerInch = 25.4f;

    static readonly List<BannerAnchor> bannerAnchors = [];

    static bool bannerActive = true;

    static BannerAnchor() => App.Resetting += () =>
    {
        bannerAnchors.Clear();
        bannerActive = true;
    };

    /// <summary>A change moves all anchors at once.</summary>
    public static bool BannerActive
    {
        get => bannerActive;
        set
        {
            if (bannerActive == value)
                return;
            bannerActive = value;
            RearrangeBanners();
        }
    }

    /// <summary>The gap to the banner, in millimetres on the display.</summary>
    public float OffsetMilli { get; set; }

    public static void RearrangeBanners() => bannerAnchors.ForEach(static anchor => anchor.Place());

    /// <summary>In the next frame, when the cameras have taken their new size.</summary>
    public void UpdatePosition() => Run(PlaceLater());

    protected override void OnEnabled()
    {
        SubscribeUntilDisabled(Screen.Resized, _ => UpdatePosition());
        SubscribeUntilDisabled(() => bannerAnchors.Add(this), () => bannerAnchors.Remove(this));
        UpdatePosition();
    }

    IEnumerator PlaceLater()
    {
        yield return null;
        Place();
    }

    void Place()
    {
        var camera = Owner.FindCameraForObject() ?? Owner.FindAbove<ScreenHandler>()?.Owner.FindBelow<Camera>(inactive: false);
        if (camera is not { View: var view })
        {
            Debugger.Assert(false, $"BannerAnchor.UpdatePosition() Camera is null : Go[{Owner.Name}]");
            return;
        }
        var margin = (Device.Dpi > 0 ? Device.Dpi : UsualDpi) * OffsetMilli / MillimetresPerInch;
        var y = view.Y + (BlockBannerAnchor.CurrentBannerHeightPx + margin) * view.Height / Screen.Height;
        Owner.WorldPosition = Owner.WorldPosition with { Y = y };
    }
}
