namespace Cellora.Services;

/// <summary>The support service on a phone: questions and answers, and a conversation, in screens of its own.</summary>
interface ISupportSdk
{
    static ISupportSdk() => App.Resetting += () => Current = null;

    /// <summary>A desktop has none; tests bring their own.</summary>
    static ISupportSdk? Current { get; set; }

    void Install(string appId, string domain, Dictionary<string, object> configuration);

    void RegisterPushToken(string token);

    /// <summary>The answer comes as an event, see <see cref="HSEventsListener"/>.</summary>
    void RequestUnreadMessageCount(bool fromServer);

    void ShowFaqs(Dictionary<string, object> configuration);

    void ShowConversation(Dictionary<string, object> configuration);

    void HandlePushNotification(Dictionary<string, object> data);
}
