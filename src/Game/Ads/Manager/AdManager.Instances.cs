/*
 * Creates the ad objects that the orders ask for and picks the video to use next.
 * CreateAdsInstance skips orders that are switched off, chooses a key for each of the others and
 * leaves the creation to CreateAdInstanceByType, which also sets the flag for that type. Videos
 * gather in videoList, and the getter of VideoInst goes round them in a ring.
 */
namespace Cellora.Ads;

// The back-ends that the orders of the configuration ask for.
partial class AdManager
{
    public const string LOW_MEMORY_CONFIG_KEY = "lowMemoryKey";

    /// <summary>Several videos wait, so that one is ready while the one just watched loads again.</summary>
    public const int VideoInstanceCount = 3;

    readonly List<Video> videoList = [];
    /// <summary>
    /// An index into videoList that starts at 0, unlike VideoNumber, which starts at 1.
    /// </summary>
    int currentVideoNumber;

    public Banner? BannerInst { get; private set; }

    public Interstitial? InterstitialInst { get; private set; }

    /// <summary>The next video that is loaded, or else the first. Setting one adds it.</summary>
    public Video? VideoInst
    {
        get
        {
            for (var i = 0; i < videoList.Count; i++)
            {
                // With three videos and a current index of 1 the order is 1, 2, 0. The search
                // begins at the current one, so a video stays the choice for as long as it is
                // loaded.
                var index = (currentVideoNumber + i) % videoList.Count;
                if (videoList[index].IsLoaded())
                    return videoList[currentVideoNumber = index];
            }
            // The index stays where it is here, and the result is null when there are no videos.
            return videoList.FirstOrDefault();
        }
        set
        {
            // Null is logged and left out, so the getter can call each entry without a check.
            if (value == null)
                R7NLogger.LogWarning("Video value is null");
            else
                videoList.Add(value);
        }
    }

    void CreateAdsInstance(AdConfiguration config)
    {
        var limited = IsLimitedDevice();
        var lowMemoryKeyTargets = new List<AdType>();
        foreach (var order in config.Orders.Where(order => !order.IsSwitchedOff))
        {
            // An order without a lighter key keeps its primary key even on a limited device, and
            // isn't counted as replaced.
            var fallsBack = limited && order.LowMemoryKey != "";
            if (fallsBack)
                lowMemoryKeyTargets.Add(order.AdType);
            CreateAdInstanceByType(config, order, fallsBack ? order.LowMemoryKey : order.PrimaryKey, limited);
        }
        SetAdStatusBasedOnMemoryKeys(lowMemoryKeyTargets);
    }

    void CreateAdInstanceByType(AdConfiguration config, Order order, string adKey, bool limited)
    {
        switch (order.AdType)
        {
            // The flag says that an order asks for this type, not that an object came of it, so
            // the instance still has to be checked for null.
            case AdType.INTERSTITIAL:
                (useInterstitial, InterstitialInst) = (true, Interstitial.Create(order.AdNetwork, adKey, order.PlacementID));
                break;
            case AdType.BANNER:
                (useBanner, BannerInst) = (true, Banner.Create(order.AdNetwork, adKey, config.BannerSize, bannerOnBottom: true));
                break;
            case AdType.VIDEO:
                useVideo = true;
                // The videos of one order share key and placements and differ in their number,
                // from 1 upwards.
                for (var number = 1; number <= GetVideoInstanceCount(config, limited); number++)
                {
                    var video = Video.Create(order.AdNetwork, adKey, order.PlacementID);
                    video?.VideoNumber = number;
                    VideoInst = video;
                }
                break;
            default:
                Assertion.Check(false, $"{order.AdType} is not supported");
                break;
        }
    }

    /// <summary>
    /// Three for "admob" in any case of letters on a device that isn't limited, otherwise one.
    /// </summary>
    static int GetVideoInstanceCount(AdConfiguration config, bool limited) =>
        !limited && "admob".Equals(config.Mediation, StringComparison.OrdinalIgnoreCase) ? VideoInstanceCount : 1;

    /// <summary>Only the crash reports hear "restricted": the rules for showing stay as they are.</summary>
    static void SetAdStatusBasedOnMemoryKeys(List<AdType> targets)
    {
        if (targets.Count > 0)
            R7NLogger.LogWarning(
                "[Promotion] This device has low memory or older OS version. The fallback ad key will be used instead. " +
                $"Replaced targets: {string.Join(",", targets)}");
        // Only replaced keys count: a limited device whose orders have no lighter key is still
        // reported as ALL.
        SetFirebaseCustomKey(StatusKey, targets.Count > 0 ? nameof(AdAllowedType.RESTRICTED) : nameof(AdAllowedType.ALL));
    }
}
