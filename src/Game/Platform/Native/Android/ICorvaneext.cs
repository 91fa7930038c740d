using System.Numerics;

namespace Cellora;

/// <summary>
/// Our plugin on Android phones. The methods have the names that it gives them. What asks the player returns at once: the
/// listener that was set last hears the answer.
/// </summary>
interface ICorvaneext
{
    /// <summary>False when the plugin can't work.</summary>
    bool init();

    void setListener(INativeInterfaceListener listener);

    /// <param name="negative">Empty for an alert with one button.</param>
    void showAlert(string title, string message, string positive, string negative);

    /// <summary>The links are opened by the phone, so they lead to web pages.</summary>
    void showAlertWithLinks(string title, string message, string[] linkTexts, string[] urls, string positive);

    void showAlertWithNumberInput(string title, string message, string positive);

    void showDateOfBirthPicker(string title, string message, string positive);

    void showShare(string title, string message);

    void selectAlbum(int width, int height, string fileName);

    void grantPermission(IActivity activity, string permission);

    /// <summary>2 when it is granted, 1 when the player may be asked for it.</summary>
    int HasPermission(string permission);

    void OpenStore(string appid);

    void OpenURL(string url);

    bool CanOpenURL(string url);

    /// <summary>In pixels.</summary>
    Vector2 GetDeviceSize();

    // Memory in megabytes: what the game holds alone, with what it shares, and the phone's.

    long getPSS();

    long getRSS();

    long getTotalMemoryByMegabytes();

    long getAvailableMemoryByMegabytes();

    int GetBundleVersionCode();

    int GetMediaVolume();

    void SetMediaVolume(int volume);

    void makePlusOneButton(string url, int annotation, int size, int x, int y);

    void removePlusOneButton();

    bool isRotationLock();
}
