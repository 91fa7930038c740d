using System.Globalization;

namespace Cellora;

/// <summary>
/// The start that every module waits for, and what modules tell each other through it. Handlers are added before the first scene;
/// one that fails is logged and silences no other.
/// </summary>
[Guarded(GuardFamily.Platform)]
static partial class Platform
{
    static Platform() => App.Resetting += Forget;

    /// <summary>The moment to start the clients of outside services: the consents are known, no module has started yet.</summary>
    public static event Action? InitBAAS;

    /// <summary>Awaited one after the other as the last step of the start.</summary>
    public static event Func<IProgress<float>, Task>? OnCompleteInitialize;

    /// <summary>The player came back, and not from something that the game had sent him to.</summary>
    public static event Action? OnEnterFromApplicationPause;

    public static event Action? OnShowPushPermission;

    /// <summary>The messaging client asks for its tokens by itself.</summary>
    public static bool AutoPushPermission => true;

    /// <summary>True once all steps of the start have run, whether they worked or not.</summary>
    public static bool IsInitialized { get; private set; }

    /// <summary>Ends in any case and never with a failure. The progress goes from 0 to 1.</summary>
    public static async Task InitAsync(IProgress<float>? progress = null)
    {
        await AsyncUtility.RunActions("Platform.InitAsync", [
            new(PreventInvalidCalendarException),
            new(InitConsentAsync),
            new(InvokeInitBAAS),
            new(Module.InitAsync),
            new(Profile.Init),
            new(InvokeOnCompleteInitializeAsync),
        ], progress);
        IsInitialized = true;
    }

    /// <summary>
    /// Some languages count years in a calendar of their own. It is made ready before anything writes a date with it.
    /// </summary>
    public static void PreventInvalidCalendarException() => _ = CultureInfo.CurrentCulture.DateTimeFormat.Calendar;

    public static void InvokeInitBAAS() => InitBAAS.Raise();

    public static Task InvokeOnCompleteInitializeAsync(IProgress<float> progress)
    {
        var steps = new List<StartStep>();
        foreach (var handler in Delegate.EnumerateInvocationList(OnCompleteInitialize))
            steps.Add(new(handler));
        return AsyncUtility.RunActions("Platform.InvokeOnCompleteInitializeAsync", steps, progress);
    }

    /// <summary>Starts all handlers at once and waits for none.</summary>
    public static void InvokeOnCompleteInitialize()
    {
        foreach (var handler in Delegate.EnumerateInvocationList(OnCompleteInitialize))
            SafeCallback(() => handler(PartOfProgress.Unheard).Forget());
    }

    public static void InvokeOnEnterFromApplicationPause() => OnEnterFromApplicationPause.Raise();

    public static void ShowPushPermission() => OnShowPushPermission.Raise();

    static void Forget()
    {
        (InitBAAS, OnCompleteInitialize, OnEnterFromApplicationPause, OnShowPushPermission) = (null, null, null, null);
        (OnChangeConsentAgree, ATTAgree, IsInitialized, IsTOSSpared) = (null, null, false, false);
    }
}
