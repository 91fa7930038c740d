/*
 * Makes awaitable answers out of the plugin's callbacks. A question opens the PendingAnswer of its
 * kind and calls the plugin through Show; later the plugin calls the listener made by Listen,
 * whose handler passes the value to Take on the same field, and the waiting caller goes on. A new
 * kind of question therefore needs a field, a handler and an entry in Listen.
 */
namespace Cellora;

// Questions to the player. The phone shows one alert at a time; whoever comes second gets the answer of a player who left it.
partial class AndroidExt
{
    /// <summary>
    /// Shared by ShowAlert, SystemAlert and ShowAlertWithLinks, so any of these counts as open for
    /// the others. Number and date have fields of their own.
    /// </summary>
    readonly PendingAnswer<string> alert = new();
    /// <summary>
    /// Nullable, so that an entered 0 differs from no answer.
    /// </summary>
    readonly PendingAnswer<int?> number = new();
    readonly PendingAnswer<DateOnly?> dateOfBirth = new();
    readonly PendingAnswer<int> permissionCode = new();

    /// <summary>
    /// The same alert as ShowAlert. The checks are made here as well because Missing.Check names
    /// the calling method in its report.
    /// </summary>
    public override Task<bool> SystemAlert(string title, string message, string positiveButton, string? negativeButton)
    {
        Missing.Check(title, nameof(AndroidExt));
        Missing.Check(message, nameof(AndroidExt));
        Missing.Check(positiveButton, nameof(AndroidExt));
        return ShowAlert(title, message, positiveButton, negativeButton);
    }

    public override Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton)
    {
        Missing.Check(title, nameof(AndroidExt));
        Missing.Check(message, nameof(AndroidExt));
        Missing.Check(positiveButton, nameof(AndroidExt));
        // The two buttons need different texts, since AskAlert knows them only by these: with "OK"
        // and "Cancel", a press on "Cancel" comes back as that word, is not equal to "OK" and
        // gives false. Without a negative button the plugin gets an empty text instead of null.
        return AskAlert(positiveButton, plugin => plugin.showAlert(title, message, positiveButton, negativeButton ?? ""));
    }

    public override Task<bool> ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls)
    {
        Missing.Check(title, nameof(AndroidExt));
        Missing.Check(message, nameof(AndroidExt));
        return AskAlert(positiveButton, plugin => plugin.showAlertWithLinks(title, message, linkTexts, urls, positiveButton));
    }

    public override Task<int?> ShowAlertWithNumberInput(string title, string message, string positiveButton)
    {
        Missing.Check(title, nameof(AndroidExt));
        Missing.Check(message, nameof(AndroidExt));
        Missing.Check(positiveButton, nameof(AndroidExt));
        return number.AskUnlessOpen(
            () => Show(plugin => plugin.showAlertWithNumberInput(title, message, positiveButton)), "numberInputCallback");
    }

    public override Task<DateOnly?> ShowDateOfBirthPicker(string title, string message, string positiveButton)
    {
        Missing.Check(title, nameof(AndroidExt));
        Missing.Check(message, nameof(AndroidExt));
        Missing.Check(positiveButton, nameof(AndroidExt));
        return dateOfBirth.AskUnlessOpen(
            () => Show(plugin => plugin.showDateOfBirthPicker(title, message, positiveButton)), "dateOfBirthSelectedCallback");
    }

    /// <summary>
    /// The result is the plugin's own code, passed on unchanged; HasImageSharePermission takes 2 as
    /// granted.
    /// </summary>
    public override Task<int> GrantPermission(string permission)
    {
        R7NLogger.Log($"AndroidExt.GrantPermission : {permission}");
        Missing.Check(permission, nameof(AndroidExt));
        return permissionCode.Ask(() => Show(plugin => plugin.grantPermission(phone.Activity, permission)));
    }

    /// <summary>
    /// Answers at once and asks the player nothing; GrantPermission does the asking.
    /// </summary>
    public override int HasPermission(string permission)
    {
        R7NLogger.Log($"AndroidExt.HasPermission: {permission}");
        Missing.Check(permission, nameof(AndroidExt));
        return Plugin.HasPermission(permission);
    }

    /// <summary>The phone tells only the text of the pressed button.</summary>
    async Task<bool> AskAlert(string positiveButton, Action<ICorvaneext> show) =>
        await alert.AskUnlessOpen(() => Show(show), "alertCallBack") is { } pressed && pressed == positiveButton;

    void Show(Action<ICorvaneext> show)
    {
        // Fetched before anything is shown, so a plugin that can't be made fails the question
        // here. The listener is set ahead of the call, or an early answer would have nowhere to
        // go.
        var plugin = Plugin;
        plugin.setListener(listener);
        show(plugin);
    }

    /// <summary>One listener for all kinds: a question must not take the answer from another kind that is still open.</summary>
    NativeInterfaceManager Listen() => new()
    {
        onAlertButtonClicked = alertButtonClickedEvent,
        onAlertButtonCanceled = alertButtonCanceledEvent,
        onNumberInputClicked = numberInputClickedEvent,
        onDateOfBirthSelected = dateOfBirthSelectedEvent,
        onShareClosed = shareClosedEvent,
        onSelectAlbumSucceeded = selectAlbumSucceededEvent,
        onSelectAlbumCanceled = selectAlbumCanceledEvent,
        onPermissionGranted = OnPermissionGranted,
    };

    /// <summary>
    /// Despite its name, the parameter is the text of whichever button was pressed; AskAlert does
    /// the comparing.
    /// </summary>
    void alertButtonClickedEvent(string positiveButton)
    {
        Log.Info($"alertButtonClickedEvent: {positiveButton}");
        Missing.Check(positiveButton, nameof(AndroidExt));
        alert.Take(positiveButton);
    }

    void alertButtonCanceledEvent()
    {
        Log.Info("alertCanceledEvent");
        // Null matches no button, so AskAlert gives false, just as for a press on the negative
        // one.
        alert.Take(null);
    }

    void numberInputClickedEvent(int value)
    {
        Log.Info($"numberInputClickedEvent: {value}");
        number.Take(value);
    }

    void dateOfBirthSelectedEvent(int year, int month, int day)
    {
        Log.Info($"dateOfBirthSelectedEvent: {year}/{month}/{day}");
        dateOfBirth.Take(DayOf(year, month, day));
    }

    void OnPermissionGranted(int granted)
    {
        R7NLogger.Log($"AndroidExt.PermissionRequestCallback : permissionGranted - {granted}");
        permissionCode.Take(granted);
    }
}
