using Cellora.Ads;

namespace Cellora.Consent;

// The terms in a window with switches: which one, and how it comes and goes.
partial class JxConsentBehaviour
{
    public int Begin(Action? callback) => Ask(callback, ShowTerms);

    /// <summary>Shows this window in place of all that are open.</summary>
    public int ShowWindow(WindowType type)
    {
        foreach (var window in Owner.FindAllBelow<BaseConsent>())
            window.Owner.DestroyNow();
        var orientation = OrientationProvider.GetOrientation();
        return type switch
        {
            WindowType.ConsentKR => ShowTOSKR(orientation),
            WindowType.ConsentEU when !UmpHelper.UmpImplemented => ShowTOSEU(orientation), // else its own form asks about ads
            WindowType.ConsentEU or WindowType.ConsentWorld => ShowTOSWorld(),
            WindowType.TargetingAds => ShowTargetingAds(),
            WindowType.ATT => ShowATT(),
            _ => throw new ArgumentOutOfRangeException(nameof(type), type, "There is no such consent window."),
        };
    }

    public int ShowTOSKR(ScreenOrientation orientation) => Show<ConsentKR>(NameOf<ConsentKR>(orientation), nameof(ShowTOSKR));

    public int ShowTOSEU(ScreenOrientation orientation) => Show<ConsentEU>(NameOf<ConsentEU>(orientation), nameof(ShowTOSEU));

    public int ShowTOSWorld() => Show<ConsentWorld>(nameof(ConsentWorld), nameof(ShowTOSWorld));

    public int ShowTargetingAds() => Show<ConsentTargetingAds>(nameof(ConsentTargetingAds), nameof(ShowTargetingAds));

    /// <summary>The template of a window that is laid out for each way of holding the device.</summary>
    public static string NameOf<T>(ScreenOrientation orientation) where T : BaseConsent =>
        $"{typeof(T).Name}_{(PopupUtility.IsLandscape(orientation) ? "Landscape" : "Portrait")}";

    int ShowTerms() => Platform.IsTOSAgreed ? FinishConsent() : ShowWindow(
        NativeInterface.GetCurrentLocaleID()?.Contains("KR", StringComparison.Ordinal) == true ? WindowType.ConsentKR
        : Platform.IsNeedTargetingAdsAgree() ? WindowType.ConsentEU
        : WindowType.ConsentWorld);

    int Show<T>(string template, string operation) where T : BaseConsent
    {
        var window = Owner.FindBelow<T>();
        if (window is null)
        {
            if (Templates.Make(template) is not { } made)
            {
                R7NLogger.LogError($"JxConsentBehaviour.{operation} resource is null");
                return R7NConstants.Fail;
            }
            Owner.Add(made);
            window = made.FindComponent<T>()!;
            window.Initialize(Setting);
            window.Confirmed += () => FinishConsent();
        }
        window.Show();
        return R7NConstants.Success;
    }
}
