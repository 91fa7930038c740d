/*
 * Fetches the player's level and messages, and passes each unused message to the listeners, or to
 * an alert when there are none. BeforeSceneLoad subscribes to the platform's events, and both lead
 * through GetControlCenterInfo, which decides whether a request may go out, to Fetch. Push
 * messages enter at OnFIRMessageReceived and meet the fetched ones in InvokeMessageCallback,
 * without the test for used ones.
 */
using System.Text.Json;

namespace Cellora.Net;

/// <summary>
/// Asks our service for the player's user level and his notices and gifts, after the start and on each return to the game. A
/// message comes again and again until it is used.
/// </summary>
[Guarded(GuardFamily.Platform)]
static partial class ControlCenter
{
    const string protocolVersion = "2.1";
    const string PushIdx = "fbmessage";

    /// <summary>
    /// True while Fetch runs, so that a return to the game during a request doesn't start a second
    /// one with the same messages.
    /// </summary>
    static bool isDataDownLoading;

    static ControlCenter() => App.Resetting += () => (OnMessageArrived, isDataDownLoading) = (null, false);

    /// <summary>A listener shows the message and calls <see cref="UseMessage"/>. Without one, an alert does.</summary>
    public static event Action<Msg>? OnMessageArrived;

    public static void BeforeSceneLoad()
    {
        Platform.OnCompleteInitialize += OnCompleteInitialize;
        Platform.OnEnterFromApplicationPause += OnEnterFromApplicationPause;
    }

    public static Task OnCompleteInitialize(IProgress<float>? progress)
    {
        var start = Clock.RealTime;
        // Not awaited, so the start doesn't wait for the service; the time logged below ends where
        // the request first waits.
        GetControlCenterInfo().Forget();
        R7NLogger.Log($"ControlCenter.OnCompleteInitialize: END {TimeSpan.FromSeconds(Clock.RealTime - start)}");
        progress?.Report(1);
        return Task.CompletedTask;
    }

    public static void OnEnterFromApplicationPause() => GetControlCenterInfo().Forget();

    public static async Task GetControlCenterInfo()
    {
        // Ends with "data=" because GetAsync appends the encrypted query directly to it.
        var url = Addresses.Of(PlatformContext.ConfigurationTable.control_address, "/api/v2/profile?data=");
        if (url == "" || !Device.IsOnline)
            return;

        if (isDataDownLoading)
            R7NLogger.Log("ControlCenter.GetControlCenterInfo::isDataDownLoading");
        else if (Platform.IsNeedTargetingAdsAgree()) // the question would carry the device's id
        {
            // This branch sends nothing: the level falls back to the default and no messages
            // arrive.
            Profile.SetUserLv(Profile.DEFAULT_USER_LV);
            Log.Info("ControlCenter.GetControlCenterInfo::set default profile for eu");
        }
        else if (Addresses.MayNamePlayer(url))
            await Fetch(url);
    }

    /// <summary>
    /// The messaging service hands its push messages in here. They are delivered even if they were used before.
    /// </summary>
    [Guarded(GuardFamily.Network)]
    public static void OnFIRMessageReceived(object? sender, FirebaseMessageArgs args)
    {
        R7NLogger.Log("ControlCenter::OnFIRMessageReceived - Message Received !!");
        // A push without an idx gets a fresh one, since UseMessage marks messages by idx and a
        // shared one would block the next push. Data needs both title and desc; the notification's
        // own text counts only when there is no data at all.
        var (data, ownIdx) = (args.Data, $"{PushIdx}_{Guid.NewGuid():N}");
        if (data.TryGetValue("title", out var title) && data.TryGetValue("desc", out var desc))
            InvokeMessageCallback(new Msg
            {
                idx = data.GetValueOrDefault("idx", ownIdx),
                title = title,
                desc = desc,
                source = data.GetValueOrDefault("source"),
                item = data.GetValueOrDefault("item"),
                amount = data.GetValueOrDefault("amount"),
                url = data.GetValueOrDefault("url"),
            });
        else if (data.Count == 0 && args is { NotificationTitle.Length: > 0, NotificationBody.Length: > 0 })
            InvokeMessageCallback(new Msg { idx = ownIdx, title = args.NotificationTitle, desc = args.NotificationBody });
    }

    static async Task Fetch(string url)
    {
        // No await lies between the test in GetControlCenterInfo and this line, so two calls on
        // one thread can't both pass.
        isDataDownLoading = true;
        try
        {
            var answer = await CorvaneRequest.GetAsync(url, [new("protocolVer", protocolVersion), new("vid", Profile.VID)]);
            // Null means that the cipher failed, the empty text that the request did; either way
            // the level stays as it was.
            if (string.IsNullOrEmpty(answer) || ParseControlCenterInfo(answer) is not { } data)
                return;

            Profile.SetUserLv(data.userLv);
            // The list may be missing or hold nulls; ValidateMessage refuses those, which is what
            // allows the "!" below.
            foreach (var msg in data.message ?? [])
                if (ValidateMessage(msg))
                    InvokeMessageCallback(msg!);
        }
        finally
        {
            // Also reached by the early return and by exceptions; a flag left true would block
            // later fetches until a reset.
            isDataDownLoading = false;
        }
    }

    static Data? ParseControlCenterInfo(string json)
    {
        try
        {
            return JsonValidator.Validate(json) ? Json.Read<Data>(json) : null;
        }
        catch (JsonException exception)
        {
            R7NLogger.LogWarning($"ControlCenter.ParseControlCenterInfo - {nameof(JsonException)} {exception.Message}");
            return null;
        }
    }

    /// <summary>
    /// Runs just before each delivery, so a gift that a listener has used at once is refused if its
    /// idx comes again in the same answer.
    /// </summary>
    static bool ValidateMessage(Msg? msg)
    {
        if (msg is null or { IsEmpty: true })
            R7NLogger.LogError("ControlCenter.ValidateMessage item or desc is null");
        else if (IsUsed(msg))
            R7NLogger.Log($"ControlCenter.ValidateMessage already use message - {msg.idx}");
        else
            return true;
        return false;
    }

    /// <summary>
    /// Delivery alone marks nothing as used; that waits for UseMessage.
    /// </summary>
    static void InvokeMessageCallback(Msg msg)
    {
        if (OnMessageArrived is null)
            ShowAlert(msg);
        else
            OnMessageArrived.Raise(msg);
    }
}
