using Cellora.Ads;

namespace Cellora.Analytics;

// The service's start, and what it may collect.
partial class FirebaseInitializer
{
    /// <summary>The check takes its time on a phone: it stays out of the frames in which everything else starts.</summary>
    const int FramesBeforeCheck = 5;

    public static FirebaseType Type { get; private set; }

    static IMobileAnalytics Service => IMobileAnalytics.Current;

    /// <summary>Whether there can be a token and an instance id.</summary>
    static bool KnowsDevice => Type != FirebaseType.Mock && Service is not NoMobileAnalytics && !ApplicationUtil.IsAmazonStore;

    public static void BeforeSceneLoad()
    {
        var name = FirebaseHelper.ImplementationType;
        var isKnown = Enum.GetNames<FirebaseType>().Contains(name, StringComparer.OrdinalIgnoreCase);
        Assertion.Check(isKnown, $"FirebaseInitializer. {name} could not be parsed as a FirebaseType.");
        Type = isKnown ? Enum.Parse<FirebaseType>(name, ignoreCase: true) : FirebaseType.Mock;
        Platform.InitBAAS += () => Init().Forget();
        Platform.OnShowPushPermission += Platform_OnShowPushPermission;
    }

    /// <summary>
    /// Only a yes in the form about ads grants. A form that wasn't needed changes nothing, and one that failed denies.
    /// </summary>
    public static void OnChangeConsent(UmpResult result)
    {
        R7NLogger.Log($"---------- Firebase :: OnChangeConsent : {result.Status}");
        if (result.Status is not (UmpStatusType.NotRequired or UmpStatusType.Obtained))
            SetConsent(result.Status == UmpStatusType.Agreed).Forget();
    }

    /// <summary>For all purposes alike, once the check has ended.</summary>
    public static async Task SetConsent(bool isGranted)
    {
        if (!FinishedCheckFirebase)
            await Frames.Until(() => FinishedCheckFirebase);
        R7NLogger.Log($"---------- Firebase :: SetConsent : {(isGranted ? "Granted" : "Denied")}");
        Service.SetConsent(Enum.GetValues<MobileConsentType>().ToDictionary(purpose => purpose, _ => isGranted));
    }

    /// <summary>Empty where there is none.</summary>
    public static async Task<string> GetAnalyticsInstanceIdAsync()
    {
        if (!KnowsDevice)
            return "";
        try
        {
            R7NLogger.Log("FirebaseInitializer.GetAnalyticsInstanceIdAsync: Try Instance ID asynchronously");
            var id = await Service.GetAnalyticsInstanceIdAsync();
            R7NLogger.Log($"FirebaseInitializer.GetAnalyticsInstanceIdAsync: ID : {id}");
            return id;
        }
        catch (Exception exception)
        {
            R7NLogger.LogWarning($"FirebaseAnalytics.GetAnalyticsInstanceIdAsync failed {exception}");
            return "";
        }
    }

    static async Task Init()
    {
        await Frames.Next(FramesBeforeCheck);
        if (await IsAvailable() && Open())
            FinishCheck(true);
        else
        {
            R7NLogger.Log("FirebaseInitializer.OnFailInitialize::");
            FinishCheck(false);
            SendDeviceTokenDaily().Forget();
        }
        R7NLogger.Log("r7nplatform.firebase :: Init End");
    }

    static async Task<bool> IsAvailable()
    {
        if (!ApplicationUtil.IsGoogleStore && !ApplicationUtil.IsAmazonStore)
            return ApplicationUtil.IsAppleStore;

        Task<bool>? check = null;
        try
        {
            return await (check = Service.CheckAndFixDependenciesAsync());
        }
        catch (Exception exception)
        {
            if (check is null)
                R7NLogger.Log($"Firebase Initialize Exception: {exception}");
            else if (exception is not InvalidOperationException)
                R7NLogger.Log($"Firebase Initialize Exception(not invalid): {exception}");
            return false;
        }
    }

    /// <summary>A service that fails here counts as absent, so that nobody waits for it for ever.</summary>
    static bool Open()
    {
        R7NLogger.Log("FirebaseInitializer.OnSuccessInitialize::");
        Service.Open();
        InitAnalyticsCollectionEnabled();
        if (Platform.AutoPushPermission && RegisterFirebaseMessagingTokenReceive())
            SendDeviceTokenDaily().Forget();
        return true;
    }

    /// <summary>In every country only the terms decide: agreeing to ads is no permission to collect.</summary>
    [NonTryCatchable]
    static void InitAnalyticsCollectionEnabled()
    {
        Service.SetAnalyticsCollectionEnabled(Platform.IsTOSAgreed);
        Platform.OnChangeConsentAgree += (type, isAgreed) =>
        {
            if (type == Platform.CONSENT.TOS_Agreed)
                Service.SetAnalyticsCollectionEnabled(isAgreed);
        };
    }
}
