using System.Globalization;
using Cellora.Analytics;

namespace Cellora.Services;

/// <summary>Opens the support: the support service's own screens on a phone that can show them, a mail everywhere else.</summary>
[Guarded(GuardFamily.Platform)]
static class Help
{
    const int OldestSystemOfTheService = 7;

    static IHelpable? instance;

    static Help() => App.Resetting += () => instance = null;

    public static void BeforeSceneLoad()
    {
        if (ApplicationUtil.IsAmazonStore)
        {
            R7NLogger.Log("ModuleName: Help-basemethod: BeforeSceneLoadUsing Email - Amazon Store");
            instance = new Email();
            return;
        }

        var version = HelpUtility.GetAndroidMainVersion();
        R7NLogger.Log(FormattableString.Invariant($"osVersion is {version}"));
        var isPhone = ApplicationUtil.IsRuntimeAndroid || ApplicationUtil.IsRuntimeIOS; // "Windows 11" has a high number too
        instance = isPhone && version >= OldestSystemOfTheService ? new HelpShiftManager() : new Email();
        instance.Initialize();
    }

    public static void ShowHelp()
    {
        SetCustomMetaData("purchase_count", Platform.TotalPurchaseCount.ToString(CultureInfo.InvariantCulture));
        SetCustomMetaData("purchase_amount", Platform.TotalPurchaseAmount.ToString(CultureInfo.InvariantCulture));
        AnalyticsHelper.LogEvent("helpshift_click");
        instance?.ShowHelp();
    }

    /// <summary>What the game's support buttons do. The player's return from there is no new visit.</summary>
    public static void ShowHelpWithDeviceFacts()
    {
        Platform.SetRecoverPoint("help");
        SetCustomMetaData("DeviceMemory", Device.Memory.ToString(CultureInfo.InvariantCulture));
        ShowHelp();
    }

    public static void ShowContact() => instance?.ShowContact();

    public static void SetCustomMetaData(string metaKey, string metaValue) => instance?.SetCustomMetaData(metaKey, metaValue);
}
