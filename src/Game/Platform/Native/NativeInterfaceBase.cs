using System.Globalization;
using System.Numerics;
using System.Runtime.CompilerServices;
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Cellora;

/// <summary>
/// What the game asks of the system it runs on. Each kind of system has its class, tests bring their own. The answers given here
/// are those of a system that lacks the thing; questions to the player that can't be asked are answered with none, at once.
/// </summary>
abstract class NativeInterfaceBase
{
    public const string NoAdvertisingId = "empty";

    /// <summary>Of a player who allows none.</summary>
    protected const string HiddenAdvertisingId = "00000000-0000-0000-0000-000000000000";

    const string DeviceIdKey = "DeviceUniqueId";
    const float Plenty = 1e9f;

    /// <summary>The player's country in capital letters; where the system names none, his language.</summary>
    public virtual string GetCurrentLocaleID() => "KR";

    public virtual string GetBundleVersion() => Device.Version;

    /// <summary>Grows with each version.</summary>
    public virtual int GetBundleVersionCode() => 0;

    public virtual string GetBundleIdentifier() => PlatformContext.ConfigurationTable.bundle;

    /// <summary>The same at every start.</summary>
    public virtual string VendorIdentifier() => "empty";

    /// <summary>"empty" where the system has none, or the player keeps it to himself.</summary>
    public virtual string AdvertiserIdentifier() => NoAdvertisingId;

    /// <summary>
    /// The advertising id as it was at the first look, or a random text. It stays when that id changes: services know the
    /// installation by it.
    /// </summary>
    [Guarded(GuardFamily.Platform)]
    public string StaticAdvertiserIdentifier()
    {
        var id = Preferences.GetText(DeviceIdKey);
        if (IsValidAdvertisingId(id))
            return id;

        id = AdvertiserIdentifier();
        if (!IsValidAdvertisingId(id))
            id = $"{Guid.NewGuid()}_GUID";
        Saved.Set(DeviceIdKey, id);
        return id;
    }

    public virtual bool IsMusicPlaying() => false;

    /// <summary>How loud the game may become, in percent.</summary>
    public virtual int GetMediaVolume() => 100;

    public virtual void SetMediaVolume(int volume) => Lacks();

    public virtual void SetPreferredMinViewSize(float width, float height) { }

    /// <summary>What the game can draw on, in pixels.</summary>
    public virtual Vector2 GetContentSize() => default;

    /// <summary>In pixels.</summary>
    public virtual Vector2 GetDeviceSize() => default;

    /// <summary>Only phones measure theirs.</summary>
    public virtual DisplayMetrics? GetDisplayMetrics() => null;

    public virtual float GetUsedMemoryByMegabytes() => Plenty;

    /// <summary>With what the game shares with other programs.</summary>
    public virtual float GetRSSMemoryByMegabytes() => Plenty;

    public virtual float GetTotalMemoryByMegabytes() => Plenty;

    public virtual float GetAvailableMemoryByMegabytes() => Plenty;

    public virtual bool CanOpenURL(string url) => true;

    /// <summary>False when no page opens.</summary>
    public virtual bool OpenURL(string url) => false;

    /// <summary>For an address that the game has put together itself: it may be a store's own link.</summary>
    public virtual bool OpenOwnURL(string url) => OpenURL(url);

    /// <summary>False when no page opens.</summary>
    public virtual bool ShowWebPage(string url) => Device.OpenAddress(url);

    /// <summary>False when no page opens.</summary>
    public virtual bool OpenStore(string appid) => false;

    /// <summary>Players write reviews on the game's store page.</summary>
    public virtual bool OpenReviewPage(string appid) => OpenStore(appid);

    /// <summary>True for the positive button. Without a negative one there is only that.</summary>
    public virtual Task<bool> SystemAlert(string title, string message, string positiveButton, string? negativeButton) =>
        Unanswered<bool>($"SystemAlert {title} Fail : Not Impl.");

    /// <inheritdoc cref="SystemAlert"/>
    public virtual Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton) =>
        None<bool>();

    /// <summary>False when the player left the alert without its button.</summary>
    public virtual Task<bool> ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls) =>
        Unanswered<bool>($"SystemAlertWithLinks {title} Fail : Not Impl.");

    public virtual Task<int?> ShowAlertWithNumberInput(string title, string message, string positiveButton) => None<int?>();

    public virtual Task<DateOnly?> ShowDateOfBirthPicker(string title, string message, string positiveButton) =>
        None<DateOnly?>();

    /// <summary>True when the player thought better of it.</summary>
    public virtual async Task<bool> ShowShare(string title, string message, SKBitmap? picture) => await None<bool?>() ?? true;

    /// <summary>The file with the picture that the player takes, in the size asked for.</summary>
    public virtual Task<string?> TakePhoto(int width, int height, string fileName) => None<string>();

    /// <summary>The file with the chosen picture, in the size asked for.</summary>
    public virtual Task<string?> SelectAlbum(int width, int height, string fileName) => None<string>();

    public virtual Task<SKBitmap?> ChoosePhotoAlbum() => Unanswered<SKBitmap>("ChoosePhotoAlbum is not implemented here");

    /// <summary>Answers like <see cref="HasPermission"/>.</summary>
    public virtual Task<int> GrantPermission(string permission) => None<int>();

    /// <summary>2 when it is granted, 1 when the player may be asked for it.</summary>
    public virtual int HasPermission(string permission) => 0;

    public virtual int GetAndroidAPILevel() => 0;

    /// <summary>Starts our plugin on Android. False only where there is one, and it can't work.</summary>
    public virtual bool InitPlugin() => true;

    /// <summary>Features have the names that phones give them, such as "android.hardware.telephony".</summary>
    public virtual bool HasSystemFeature(string feature) => false;

    /// <summary>The graphics chip reads compressed textures with square blocks of this size.</summary>
    public virtual bool SupportsAstcTextures(int blockSize) => false;

    public virtual bool HasCamera() => true;

    public virtual bool IsCloudAvailable() => false;

    /// <summary>False when nothing was saved.</summary>
    public virtual bool SaveUserDataToCloud() => false;

    /// <summary>False when nothing was loaded.</summary>
    public virtual bool LoadUserDataFromCloud() => false;

    public virtual string GetWebViewVersion() => "Unknown";

    /// <summary>The player has locked the rotation in the system's settings.</summary>
    public virtual bool IsRotationLock() => false;

    public virtual void MakePlusOneButton(string url, int annotation, int size, int x, int y) => Lacks();

    public virtual void RemovePlusOneButton() { }

    /// <summary>The form in which services know the installation: it says nothing about the device.</summary>
    protected string Digest(string? id, string source)
    {
        if (string.IsNullOrEmpty(id))
        {
            R7NLogger.LogWarning($"{GetType().Name}::VendorIdentifier - {source} not found using UUID");
            id = Profile.UUID;
        }
#pragma warning disable CA5351 // it gives the id its form and protects nothing
        return Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(id)));
#pragma warning restore CA5351
    }

    /// <summary>None when there was no such day yet.</summary>
    protected static DateOnly? DayOf(int year, int month, int day)
    {
        var text = string.Create(CultureInfo.InvariantCulture, $"{year:0000}-{month:00}-{day:00}");
        return DateOnly.TryParse(text, CultureInfo.InvariantCulture, out var date) && date <= DateOnly.FromDateTime(Clock.Now)
            ? date
            : null;
    }

    static bool IsValidAdvertisingId(string? id) => id is not (null or "" or NoAdvertisingId or HiddenAdvertisingId);

    static Task<T?> None<T>([CallerMemberName] string operation = "")
    {
        Lacks(operation);
        return Task.FromResult<T?>(default);
    }

    static Task<T?> Unanswered<T>(string reason)
    {
        Log.Info(reason);
        return Task.FromResult<T?>(default);
    }

    static void Lacks([CallerMemberName] string operation = "") =>
        R7NLogger.LogWarning($"{operation} does nothing on this system.");
}
