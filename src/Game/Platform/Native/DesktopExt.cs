using System.Globalization;
using SkiaSharp;

namespace Cellora;

/// <summary>Windows, macOS and Linux: questions appear in the game's own window, pages in the browser.</summary>
public sealed class DesktopExt : INativeInterface
{
    const int Granted = 2;

    public string GetCurrentLocaleID() => Device.Region is { Length: > 0 } region ? region : Device.Language.Split('-')[0];

    public string GetBundleVersion() => Device.Version;

    public int GetBundleVersionCode()
    {
        var version = Version.Parse(Device.Version);
        return version.Major * 10000 + version.Minor * 100 + version.Build;
    }

    public string VendorIdentifier() => Device.Id;

    public float GetUsedMemoryByMegabytes() => Device.UsedMemory;

    public float GetTotalMemoryByMegabytes() => Device.Memory;

    /// <summary>As of the last time that the runtime looked.</summary>
    public float GetAvailableMemoryByMegabytes() => Device.Memory - (GC.GetGCMemoryInfo().MemoryLoadBytes >> 20);

    public bool CanOpenURL(string url) => Device.CanOpenAddress(url);

    public void OpenURL(string url) => Device.OpenAddress(url);

    public void OpenStore(string appid)
    {
        var page = PlatformContext.ConfigurationTable.store_address;
        if (page == "")
            R7NLogger.LogWarning("This build has no store page: store_address is empty.");
        else
            Device.OpenAddress(string.Format(CultureInfo.InvariantCulture, page, Uri.EscapeDataString(appid)));
    }

    public async Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton) =>
        await Alerts.Show(title, message, string.IsNullOrEmpty(negativeButton) ? [positiveButton] : [positiveButton, negativeButton]) == 0;

    public async Task<bool> ShowAlertWithLinks(string title, string message, string positiveButton, string[] linkTexts, string[] urls) =>
        await Alerts.Show(title, message, [.. linkTexts.Zip(urls, (text, url) => new AlertLink(text, url))], positiveButton) == 0;

    /// <summary>The player pastes the text wherever he likes. Pictures can't be passed on like that.</summary>
    public Task<bool> ShowShare(string title, string message, SKBitmap? picture)
    {
        if (picture != null)
            R7NLogger.LogWarning("Only the text is shared: the clipboard takes no pictures.");
        Device.Clipboard = message;
        return Task.FromResult(false);
    }

    /// <summary>Programs need no permission here.</summary>
    public Task<int> GrantPermission(string permission) => Task.FromResult(Granted);

    public int HasPermission(string permission) => Granted;
}
