/*
 * Takes the plugin's callbacks and hands each to the delegate set for it when the object was made.
 * The delegates are init-only, so other receivers need a new instance, and an answer whose
 * delegate is null is dropped. Nothing is stored or switched to another thread here, so a receiver
 * must cope with whichever thread the plugin calls on. The plugin looks the methods up by name:
 * renaming one cuts off its answer.
 */
namespace Cellora;

/// <summary>Passes the plugin's answers on, on the thread that brings them. A failure never reaches the plugin.</summary>
[Guarded(GuardFamily.Platform)]
sealed class NativeInterfaceManager : INativeInterfaceListener
{
    public Action<string>? onAlertButtonClicked { get; init; }
    public Action? onAlertButtonCanceled { get; init; }
    public Action<int>? onNumberInputClicked { get; init; }
    public Action<int, int, int>? onDateOfBirthSelected { get; init; }
    public Action<bool>? onShareClosed { get; init; }
    public Action<string>? onTakePhotoSucceeded { get; init; }
    public Action? onTakePhotoCanceled { get; init; }
    public Action<string>? onSelectAlbumSucceeded { get; init; }
    public Action? onSelectAlbumCanceled { get; init; }
    /// <summary>
    /// Gets the plugin's number as it is: 2 means granted.
    /// </summary>
    public Action<int>? onPermissionGranted { get; init; }

    public void alertButtonClicked(string positiveButton)
    {
        Missing.Check(positiveButton, nameof(NativeInterfaceManager), "alertButtongClicked");
        // The text may be that of either button, so the receiver has to compare it with the labels
        // it showed.
        onAlertButtonClicked?.Invoke(positiveButton);
    }

    public void alertButtonCanceled() => onAlertButtonCanceled?.Invoke();

    [Guarded(GuardFamily.Game)]
    public void numberInputClicked(int value) => onNumberInputClicked?.Invoke(value);

    [Guarded(GuardFamily.Game)]
    public void dateOfBirthSelected(int year, int month, int day) => onDateOfBirthSelected?.Invoke(year, month, day);

    public void showShareClosed(bool isCanceled) => onShareClosed?.Invoke(isCanceled);

    public void takePhotoSucceeded(string filepath)
    {
        Missing.Check(filepath, nameof(NativeInterfaceManager));
        onTakePhotoSucceeded?.Invoke(filepath);
    }

    public void takePhotoCanceled() => onTakePhotoCanceled?.Invoke();

    public void selectAlbumSucceeded(string filepath)
    {
        Missing.Check(filepath, nameof(NativeInterfaceManager));
        onSelectAlbumSucceeded?.Invoke(filepath);
    }

    public void selectAlbumCanceled() => onSelectAlbumCanceled?.Invoke();

    public void OnPermissionGranted(int granted) => onPermissionGranted?.Invoke(granted);
}
