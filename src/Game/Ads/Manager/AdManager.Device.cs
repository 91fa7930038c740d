/*
 * Reads memory, system version and abilities of the device through NativeInterface and turns them
 * into decisions about ads. IsLimitedDevice judges the device as a whole and steers which keys and
 * how many videos are used when the ads are created. HasMemoryFor judges the memory free at the
 * moment an ad is about to be shown. Both hold ads back on the Google store only.
 */
using System.Globalization;
using Cellora.Analytics;
using Cellora.Services;

namespace Cellora.Ads;

// What ads demand of a device, and what the crash reports learn about it. Memory is counted in megabytes.
partial class AdManager
{
    public const int LOW_MEMORY_THRESHOLD = 2048;
    public const float RUNTIME_LOW_MEMORY_THRESHOLD = 100;
    const int Android11 = 30;
    const int NotRead = -1;

    static int systemMemorySize = NotRead;

    /// <summary>
    /// Read at the first use and then kept. Should the reading itself be -1, the next use asks
    /// again.
    /// </summary>
    public static int SystemMemorySize =>
        systemMemorySize == NotRead ? systemMemorySize = (int)NativeInterface.GetTotalMemoryByMegabytes() : systemMemorySize;

    /// <summary>A system that doesn't tell how much is left gets the benefit of the doubt.</summary>
    public static bool IsLowMemory(out string memoryStr)
    {
        var available = NativeInterface.GetAvailableMemoryByMegabytes();
        memoryStr = available == R7NConstants.Fail ? "unknown size" : available.ToString(CultureInfo.InvariantCulture);
        // 80 counts as low; 100 does not, nor does 0 or a negative number.
        return available is > 0 and < RUNTIME_LOW_MEMORY_THRESHOLD;
    }

    public static void SetFirebaseCustomKey(string key, string value) => CrashlyticsInitializer.SetCustomKey(key, value);

    public static void SetCustomKeyToHelpshift(string key, string value) => Help.SetCustomMetaData(key, value);

    static void ReportDevice()
    {
        SetFirebaseCustomKey("device_astc_supported", IsASTCSupported().ToString());
        SetFirebaseCustomKey("device_webview_version", GetWebViewVersion());
    }

    /// <summary>
    /// One supported value out of the six is enough.
    /// </summary>
    static bool IsASTCSupported() => Array.Exists([4, 5, 6, 8, 10, 12], NativeInterface.SupportsAstcTextures);

    static string GetWebViewVersion() => ApplicationUtil.IsRuntimeAmazonStore ? "amazon not supported"
        : NativeInterface.GetWebViewVersion() is { Length: > 0 } version ? version : "unknown";

    /// <summary>
    /// Either reason is enough: a device with 4096 megabytes is still limited on Android 10. A
    /// total of 0 or less doesn't count as little memory.
    /// </summary>
    static bool IsLimitedDevice() =>
        ApplicationUtil.IsRuntimeGoogleStore && (SystemMemorySize is > 0 and < LOW_MEMORY_THRESHOLD || IsAndroid10OrLower());

    static bool IsAndroid10OrLower()
    {
        var apiLevel = NativeInterface.GetAndroidAPILevel();
        R7NLogger.Log($"[promotion] AdManager.IsAndroid10OrLower apiLevel:{apiLevel}");
        // The "not" covers Fail only, so this reads as "was read, and is below 30". Level 29 gives
        // true, 30 gives false, and a level that couldn't be read gives false.
        return apiLevel is not R7NConstants.Fail and < Android11;
    }

    /// <summary>Android ends a game that opens an ad with too little memory left.</summary>
    static bool HasMemoryFor(string check)
    {
        if (!ApplicationUtil.IsRuntimeGoogleStore)
            return true;
        if (!IsLowMemory(out var memory))
        {
            // The text is "unknown size" when the system didn't tell.
            SetFirebaseCustomKey("ads_runtime_memory", memory);
            return true;
        }
        R7NLogger.LogWarning($"[promotion] AdManager.{check} false with low memory size: {memory}");
        // The name of the asking method goes along, so the event shows which check refused.
        AnalyticsHelper.LogEvent("memory_state", memory, Profile.UsedMemory, SystemMemorySize, "", check);
        return false;
    }
}
