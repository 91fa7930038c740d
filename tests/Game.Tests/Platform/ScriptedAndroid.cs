using System.Numerics;
using System.Runtime.CompilerServices;

namespace Cellora.Game.Tests;

/// <summary>An Android phone with our plugins. Its player answers through <see cref="Listener"/>, when the test says so.</summary>
sealed class ScriptedAndroid : IAndroid, IActivity, ICorvaneext, IAnrWatchdog, ISharedPreferences
{
    /// <summary>Of the plugins and of the activity, with their arguments.</summary>
    public List<string> Calls { get; } = [];

    /// <summary>The plugin can't be made while there is one.</summary>
    public Exception? Failure { get; set; }

    public INativeInterfaceListener Listener { get; private set; } = new NativeInterfaceManager();
    public IMemoryListener? MemoryListener { get; private set; }
    public Dictionary<string, object> Stored { get; } = [];
    public Dictionary<string, int> Permissions { get; } = [];

    /// <summary>The answer to a permission comes before the question has returned.</summary>
    public bool GrantsAtOnce { get; set; }
    public string? AdvertisingId { get; set; } = "38400000-8cf0-11bd-b23e-10b96e40000d";
    public string? Stacktrace { get; set; }

    public IActivity? CurrentActivity { get; set; }
    public int ApiLevel => 34;
    public int CameraCount => 2;
    public string? Country { get; set; } = "US";
    public string? Language => "en";
    public string PackageName => "games.cellora";
    public DisplayMetrics DisplayMetrics { get; set; } = new(1080, 1920, 440, 440);
    public Vector2 RootViewSize => new(1080, 1800);

    public ScriptedAndroid() => CurrentActivity = this;

    /// <summary>The game runs on this phone, and comes from this store.</summary>
    public static ScriptedAndroid Use(StoreType store = StoreType.GoogleStore)
    {
        var phone = new ScriptedAndroid();
        (IAndroid.Current, ApplicationUtil.PretendedSystem, PlatformContext.ConfigurationTable.storeType) = (phone, "Android", store);
        NativeInterface.Use(null);
        return phone;
    }

    public ICorvaneext MakePlugin() => Failure == null ? this : throw Failure;
    public IAnrWatchdog MakeWatchdog() => Failure == null ? this : throw Failure;
    public string? GetWebViewVersion() => null;

    public string? GetAdvertisingId() => AdvertisingId;
    public string? GetSecureSetting(string name) => $"amazon {name}";
    public bool HasSystemFeature(string feature) => feature == "android.hardware.telephony";
    public void Share(string title, string message, string picturePath) => Note($"{title}|{message}|{Path.GetFileName(picturePath)}");
    public void SetListener(IMemoryListener listener) => MemoryListener = listener;

    public ISharedPreferences OpenSharedPreferences(string name)
    {
        Note(name);
        return this;
    }

    public int GetInt(string key, int defaultValue) => (int)Stored.GetValueOrDefault(key, defaultValue);
    public float GetFloat(string key, float defaultValue) => (float)Stored.GetValueOrDefault(key, defaultValue);
    public string GetString(string key, string defaultValue) => (string)Stored.GetValueOrDefault(key, defaultValue);
    public void Dispose() { }

    public bool init() => true;
    public void setListener(INativeInterfaceListener listener) => Listener = listener;
    public void showAlert(string title, string message, string positive, string negative) => Note($"{title}|{message}|{positive}|{negative}");
    public void showAlertWithLinks(string title, string message, string[] linkTexts, string[] urls, string positive) =>
        Note(string.Join('|', (string[])[title, message, .. linkTexts, .. urls, positive]));
    public void showAlertWithNumberInput(string title, string message, string positive) => Note($"{title}|{message}|{positive}");
    public void showDateOfBirthPicker(string title, string message, string positive) => Note($"{title}|{message}|{positive}");
    public void showShare(string title, string message) => Note($"{title}|{message}");
    public void selectAlbum(int width, int height, string fileName) => Note($"{width}|{height}|{fileName}");

    public void grantPermission(IActivity activity, string permission)
    {
        Note(permission);
        if (GrantsAtOnce)
            Listener.OnPermissionGranted(2);
    }

    public int HasPermission(string permission) => Permissions.GetValueOrDefault(permission, 1);
    public void OpenStore(string appid) => Note(appid);
    public void OpenURL(string url) => Note(url);
    public bool CanOpenURL(string url) => url.StartsWith("https:", StringComparison.Ordinal);
    public Vector2 GetDeviceSize() => new(1080, 1920);
    public long getPSS() => 300;
    public long getRSS() => 400;
    public long getTotalMemoryByMegabytes() => 4096;
    public long getAvailableMemoryByMegabytes() => 1500;
    public int GetBundleVersionCode() => 77;
    public int GetMediaVolume() => 40;
    public void SetMediaVolume(int volume) => Note($"{volume}");
    public void makePlusOneButton(string url, int annotation, int size, int x, int y) => Note($"{url}|{annotation}|{size}|{x}|{y}");
    public void removePlusOneButton() => Note("");
    public bool isRotationLock() => true;

    public void setContext(IActivity activity) => Note(activity.PackageName);
    public void startWatchdog(long timeout) => Note($"{timeout}");
    public void setTimeout(long timeout) => Note($"{timeout}");
    public string? getStacktrace() => Stacktrace;

    void Note(string arguments, [CallerMemberName] string operation = "") => Calls.Add($"{operation} {arguments}".TrimEnd());
}
