/*
 * Connects the game with the support service's SDK. The constructor subscribes to push tokens,
 * push messages and unread counts, and Initialize then fetches the SDK and installs it. Until
 * then, or where there is no SDK, calls to it are skipped and a token is kept for later. Facts
 * about the player gather in a dictionary that goes along whenever a screen is opened.
 */
using Cellora.Analytics;
using Cellora.Net;

namespace Cellora.Services;

/// <summary>Shows the support service's screens, with what is known about the player, and brings it its push messages.</summary>
[Guarded(GuardFamily.Platform)]
sealed class HelpShiftManager : IHelpable
{
    const string Helpshift = "helpshift";

    readonly Dictionary<string, string> customMetaData = [];
    ISupportSdk? helpshiftSdk;

    /// <summary>It came before the service was there.</summary>
    string? receivedToken;

    static HelpShiftManager() => App.Resetting += () => Instance = null;

    public HelpShiftManager()
    {
        FirebaseInitializer.OnTokenReceived += (_, token) => RegisterToken(token);
        FirebaseInitializer.OnMessageReceived += OnMessageReceived;
        HSEventsListener.OnUnreadMessageCountReceived += count => UnreadMessageCount = count;
    }

    public static HelpShiftManager? Instance { get; private set; }

    /// <summary>
    /// Stays "0" until HSEventsListener raises the first count.
    /// </summary>
    public string UnreadMessageCount { get; private set; } = "0";

    public void Initialize()
    {
        R7NLogger.Log("r7nplatform.helpshift :: HelpShift.Initialize Start");
        Instance = this;
        if (ApplicationUtil.IsRuntimeAndroid || ApplicationUtil.IsRuntimeIOS)
            helpshiftSdk = ISupportSdk.Current;
        if (helpshiftSdk == null)
            R7NLogger.LogWarning("r7nplatform.helpshift :: helpshiftSdk is not initialized");

        var settings = PlatformContext.ConfigurationTable;
        // Install comes before the token and the count request, which both need the service set
        // up.
        helpshiftSdk?.Install(settings.helpshift_appid, settings.helpshift_domain, new() { ["enableLogging"] = "YES" });
        // Hands over a token that came between the constructor and this call. Without an SDK,
        // RegisterToken merely stores it again.
        if (!string.IsNullOrWhiteSpace(receivedToken))
            RegisterToken(receivedToken);
        helpshiftSdk?.RequestUnreadMessageCount(fromServer: true);
        R7NLogger.Log("r7nplatform.helpshift :: HelpShift.Initialize End");
    }

    public void ShowHelp()
    {
        Platform.SetRecoverPoint(Helpshift);
        helpshiftSdk?.ShowFaqs(CreateConfigMap());
    }

    public void ShowContact()
    {
        Platform.SetRecoverPoint(Helpshift);
        helpshiftSdk?.ShowConversation(CreateConfigMap());
    }

    public void SetCustomMetaData(string metaKey, string metaValue)
    {
        R7NLogger.Log($"{(customMetaData.ContainsKey(metaKey) ? "edit" : "add")} {metaKey}'s Value -> {metaValue}");
        customMetaData[metaKey] = metaValue;
    }

    void RegisterToken(string token)
    {
        // Only the latest early token is kept, as a newer one overwrites it.
        if (helpshiftSdk == null)
            receivedToken = token;
        else
            helpshiftSdk.RegisterPushToken(token);
    }

    void OnMessageReceived(object? sender, FirebaseMessageArgs message)
    {
        // Other push messages arrive here too, so only those whose "origin" is "helpshift" are
        // passed on. The values are cast because the SDK takes objects.
        if (message.Data.GetValueOrDefault("origin") == Helpshift)
            helpshiftSdk?.HandlePushNotification(message.Data.ToDictionary(entry => entry.Key, entry => (object)entry.Value));
    }

    Dictionary<string, object> CreateConfigMap()
    {
        // Set anew at each opening, so that the screen gets the present player and consent time,
        // not those of the start.
        SetCustomMetaData("vid", Profile.VID);
        SetCustomMetaData("agreed_ad_targeting_time", Platform.GetTargetingAdsAgreedTime());
        return new() { ["customMetadata"] = customMetaData };
    }
}
