/*
 * Puts together the texts about a maintenance and shows the alerts for it, for a ban and for a
 * deleted account. Wording comes from MaintenanceTexts.Current, and the end of the maintenance is
 * turned into local time before it goes into a message. The alerts end in ShowAlert, whose task
 * lets callers wait for the player's tap.
 */
namespace Cellora.Account;

// What the player is told of a maintenance and of an account that is gone.
partial class TaloranHelper
{
    const string QuitButton = "Quit Game";

    public static string GetLocalizedTimeFormat() => MaintenanceTexts.Current.TimeFormat;

    /// <summary>Empty when the server has named no end.</summary>
    public static string GetServiceUnavailableUntilLocalString() => ServiceUnavailableUntilUtc is { } end
        ? SafeConvertUtil.DateTimeToString(
            TimeZoneInfo.ConvertTimeFromUtc(end, Clock.Wall.LocalTimeZone), GetLocalizedTimeFormat())
        : "";

    public static (string Title, string Message, string Button) GetLocalizedServiceUnavailableText(string? untilText)
    {
        // Read once, so that title, message and button come from the same set of texts.
        var texts = MaintenanceTexts.Current;
        return (texts.Title, texts.Message(untilText), texts.Button);
    }

    public static string GetLocalizedServiceUnavailableCachedDataText(string? untilText) =>
        MaintenanceTexts.Current.CachedDataMessage(untilText);

    /// <summary>Empty unless there is a maintenance now.</summary>
    public static string GetServiceUnavailableMessage() =>
        IsServiceUnavailable ? GetLocalizedServiceUnavailableText(GetServiceUnavailableUntilLocalString()).Message : "";

    /// <summary>The same for a screen that goes on showing what it loaded last.</summary>
    public static string GetServiceUnavailableCachedDataMessage() =>
        IsServiceUnavailable ? GetLocalizedServiceUnavailableCachedDataText(GetServiceUnavailableUntilLocalString()) : "";

    public static Task ShowServiceUnavailableAlert()
    {
        var (title, message, button) = GetLocalizedServiceUnavailableText(GetServiceUnavailableUntilLocalString());
        return ShowAlert(title, message, button);
    }

    /// <summary>
    /// Closes nothing by itself: HandleDeletedAccount awaits this task and then quits, just as
    /// HandleLoginBan does after its own alert.
    /// </summary>
    public static Task ShowAccountDeletedAlert() => ShowAlert(
        "Account Deleted",
        "Your account has been deleted.\nThis game will be automatically closed after tapping the 'Quit Game' button.\n\n"
        + "When you open the app again, it begins with the tutorial.",
        QuitButton);

    public static Task ShowLoginBanAlert() => ShowAlert(
        "Account Banned",
        "Your account has been banned for violating the terms of service.\n"
        + "This game will be closed after tapping the 'Quit Game' button.",
        QuitButton);

    [Guarded(GuardFamily.Platform)]
    static Task ShowAlert(string title, string message, string button)
    {
        // Turns the platform's callback into a task, which stays open until the player answers.
        // TrySetResult ignores a second callback, where SetResult would throw.
        var answered = new TaskCompletionSource();
        Platform.SystemAlert(title, message, button, null, _ => answered.TrySetResult());
        return answered.Task;
    }
}
