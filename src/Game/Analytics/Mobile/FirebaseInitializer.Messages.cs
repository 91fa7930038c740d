/*
 * Connects the service's push events with the game and reports the device's token. Registration
 * adds the handlers, asks for Android's permission where needed and turns on the service's own
 * token requests. A token arrives in two ways, pushed by the service or requested by
 * SendDeviceTokenDaily, and both end in ReportToken, which logs the event, publishes the token and
 * stores the day. That stored day is what keeps the daily request from running again, even when
 * the token was a pushed one.
 */
using Cellora.Net;

namespace Cellora.Analytics;

// Push messages, and the token under which they reach this device. The token is never logged: it lets anybody write to it.
partial class FirebaseInitializer
{
    public const string TokenEvent = "devicetoken";

    const string REGISTERED_FBM_TOKEN = "registered_fbm_token";
    const string DEVICE_TOKEN_SENDDATE = "firebase_devicetoken_senddate";
    const string CheckedPermissionKey = "checked_noti_permission";
    const string DateFormat = "yyyy-MM-dd HH:mm:ss";
    const string PostPermission = "android.permission.POST_NOTIFICATIONS";
    /// <summary>
    /// Android has this permission only from API level 33 on; below it there is nothing to ask for.
    /// </summary>
    const int FirstAPILevelThatAsks = 33;
    const int PermissionGranted = 2;

    /// <summary>The services cut longer values off.</summary>
    const int TokenPartLength = 64;

    /// <summary>Raised on the main thread, like the token's event.</summary>
    public static event Action<object?, FirebaseMessageArgs>? OnMessageReceived;

    /// <summary>The last one that the service has sent by itself.</summary>
    public static string? FirebaseDeviceToken { get; private set; }

    /// <summary>
    /// The service may call on any thread, so the property and the listeners are reached through
    /// the main thread. A token from SendDeviceTokenDaily doesn't pass here and leaves
    /// FirebaseDeviceToken unchanged.
    /// </summary>
    public static void OnFIRTokenReceived(object? sender, string token) => TaskManager.ExecuteOnMainThread(() =>
    {
        R7NLogger.Log("FirebaseInitializer.OnFIRTokenReceived::devicetoken:***");
        FirebaseDeviceToken = token;
        ReportToken(sender, token);
    });

    /// <summary>
    /// Missing parts become empty texts or an empty dictionary, so listeners needn't check these
    /// for null.
    /// </summary>
    static void OnFIRMessageReceived(object? sender, PushMessage message) => TaskManager.ExecuteOnMainThread(() =>
    {
        R7NLogger.Log("FirebaseInitializer.OnFIRMessageReceived::");
        OnMessageReceived.Raise(sender, new()
        {
            NotificationTitle = message.Title ?? "",
            NotificationBody = message.Body ?? "",
            Data = message.Data?.ToDictionary() ?? [],
        });
    });

    static void Platform_OnShowPushPermission()
    {
        // False until the check has ended, and also after it found no service; in both cases no
        // handler is added. Open calls the registration directly, since it runs before this flag
        // is set.
        if (CheckAndFixedFirebase)
            RegisterFirebaseMessagingTokenReceive();
        else
            R7NLogger.LogError("This logic ran before Firebase was initialized. Please check when the function is called");
    }

    /// <summary>False in a store without push messages. A second call doesn't make them come twice.</summary>
    static bool RegisterFirebaseMessagingTokenReceive()
    {
        if (!ApplicationUtil.IsGoogleStore && !ApplicationUtil.IsAppleStore)
            return false;

        // Removing a handler that isn't there does nothing, so after any number of calls each one
        // is attached once.
        Service.TokenReceived -= OnFIRTokenReceived;
        Service.TokenReceived += OnFIRTokenReceived;
        Service.MessageReceived -= OnFIRMessageReceived;
        Service.MessageReceived += OnFIRMessageReceived;
        if (ApplicationUtil.IsGoogleStore)
            AskForPermissionOnce();
        RegisterTokenIfNotExists();
        return true;
    }

    static void AskForPermissionOnce()
    {
        if (NativeInterface.HasPermission(PostPermission) == PermissionGranted || Preferences.Has(CheckedPermissionKey)
            || NativeInterface.GetAndroidAPILevel() < FirstAPILevelThatAsks)
            return;

        NativeInterface.GrantPermission(PostPermission, _ => { });
        // Stored without waiting for the player's answer, so a refusal isn't followed by another
        // request at the next start.
        Preferences.Set(CheckedPermissionKey, 1);
    }

    [Guarded(GuardFamily.Game)]
    static void RegisterTokenIfNotExists()
    {
        if (Preferences.Has(REGISTERED_FBM_TOKEN))
            return;
        // One call lasts, since the service asks for a token at each start from then on.
        Service.EnableTokenRegistrationOnInit();
        Saved.Set(REGISTERED_FBM_TOKEN, 1);
    }

    /// <summary>After a failure the next start tries again.</summary>
    static async Task SendDeviceTokenDaily()
    {
        if (!KnowsDevice || WasTokenSentToday())
            return;

        R7NLogger.Log("FirebaseInitializer.SendDeviceTokenDaily: GetTokenAsync");
        // Still null in the catch block if GetTokenAsync threw before it returned a task, which is
        // how the log tells the two cases apart.
        Task<string?>? request = null;
        try
        {
            var token = await (request = Service.GetTokenAsync());
            R7NLogger.Log("FirebaseInitializer.SendDeviceTokenDaily: GetTokenAsync complete");
            if (string.IsNullOrEmpty(token))
                R7NLogger.LogWarning("FirebaseInitializer.SendDeviceTokenDaily.GetTokenAsync failed result null");
            else
                ReportToken(null, token);
        }
        catch (Exception exception)
        {
            var step = request is null ? "" : ".GetTokenAsync";
            R7NLogger.LogWarning($"FirebaseInitializer.SendDeviceTokenDaily{step} failed {exception}");
        }
    }

    static bool WasTokenSentToday()
    {
        if (Preferences.GetText(DEVICE_TOKEN_SENDDATE, null) is not { } stored)
            return false;

        SafeConvertUtil.TryStringToDateTime(stored, out var date, DateFormat);
        R7NLogger.Log(FormattableString.Invariant($"FirebaseInitializer.SendDeviceTokenDaily: senddate: {date}"));
        // The stored day was written as midnight, so the difference is in whole days: today gives
        // 0, yesterday 1, and a day ahead of the clock -1, which also leads to a new request.
        return (Clock.Now.Date - date).Days == 0;
    }

    static void ReportToken(object? sender, string token)
    {
        // A token of 150 characters goes out as three values of 64, 64 and 22.
        var parts = new EventParameters { IsSecret = true }
            .SetValues([.. AnalyticsUtils.SplitStrByPartLen(token, TokenPartLength)]);
        AnalyticsHelper.LogEvent(TokenEvent, ANALYTICS_TYPE.SKERRY | ANALYTICS_TYPE.FIREBASE, parts);
        PublishToken(sender, token);
        // Comes last: if logging or publishing throws, the day isn't stored and a later start
        // sends the token again.
        Preferences.Set(DEVICE_TOKEN_SENDDATE, SafeConvertUtil.DateTimeToString(Clock.Now.Date, DateFormat));
    }
}
