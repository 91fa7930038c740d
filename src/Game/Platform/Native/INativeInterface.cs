using System.Runtime.CompilerServices;
using SkiaSharp;

namespace Cellora;

/// <summary>
/// What the game asks of the system it runs on. Each kind of system has its class, tests bring their own. The answers given here
/// are those of a system that lacks the thing; questions to the player that can't be asked are answered with none, at once.
/// </summary>
interface INativeInterface
{
    /// <summary>The player's country in capital letters; where the system names none, his language.</summary>
    string GetCurrentLocaleID();

    string GetBundleVersion();

    /// <summary>Grows with each version.</summary>
    int GetBundleVersionCode();

    /// <summary>The same at every start; empty when the system keeps none.</summary>
    string VendorIdentifier();

    bool IsMusicPlaying() => false;

    /// <summary>How loud the game may become, in percent.</summary>
    int GetMediaVolume();

    void SetMediaVolume(int volume);

    void SetPreferredMinViewSize(float width, float height);

    float GetUsedMemoryByMegabytes();

    float GetTotalMemoryByMegabytes();

    float GetAvailableMemoryByMegabytes();

    bool CanOpenURL(string url);

    /// <summary>False when no page opens.</summary>
    bool OpenURL(string url);

    /// <summary>False when no page opens.</summary>
    bool OpenStore(string appid);

    /// <summary>True for the positive button. Without a negative one there is only that.</summary>
    Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton);

    /// <summary>False when the player left the alert without its button.</summary>
    Task<bool> ShowAlertWithLinks(string title, string message, string positiveButton, string[] linkTexts, string[] urls);

    Task<int?> ShowAlertWithNumberInput(string title, string message, string positiveButton) => None<int?>();

    Task<DateOnly?> ShowDateOfBirthPicker(string title, string message, string positiveButton) => None<DateOnly?>();

    /// <summary>True when the player thought better of it.</summary>
    Task<bool> ShowShare(string title, string message, SKBitmap? picture);

    /// <summary>The file with the chosen picture, in the size asked for.</summary>
    Task<string?> SelectAlbum(int width, int height, string fileName) => None<string>();

    Task<SKBitmap?> ChoosePhotoAlbum() => None<SKBitmap>();

    /// <summary>Answers like <see cref="HasPermission"/>.</summary>
    Task<int> GrantPermission(string permission);

    /// <summary>2 when it is granted, 1 when the player may be asked for it.</summary>
    int HasPermission(string permission);

    int GetAndroidAPILevel() => 0;

    /// <summary>Starts our plugin on Android. False only where there is one, and it can't work.</summary>
    bool InitPlugin() => true;

    /// <summary>Features have the names that phones give them, such as "android.hardware.telephony".</summary>
    bool HasSystemFeature(string feature) => false;

    /// <summary>The graphics chip reads compressed textures with square blocks of this size.</summary>
    bool SupportsAstcTextures(int blockSize) => false;

    bool HasCamera() => false;

    bool IsCloudAvailable() => false;

    string GetWebViewVersion() => "Unknown";

    /// <summary>True where the picture stays as it is, however the device is turned.</summary>
    bool IsRotationLock() => true;

    void MakePlusOneButton(string url, int annotation, int size, int x, int y) => Lacks();

    void RemovePlusOneButton() { }

    private static Task<T?> None<T>([CallerMemberName] string operation = "")
    {
        Lacks(operation);
        return Task.FromResult<T?>(default);
    }

    private static void Lacks([CallerMemberName] string operation = "") =>
        R7NLogger.LogWarning($"{operation} does nothing on this system.");
}
