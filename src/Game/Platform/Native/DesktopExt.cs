using System.Globalization;
using System.Security.Cryptography;
using System.Text;
using SkiaSharp;

namespace Cellora;

/// <summary>Windows, macOS and Linux: questions appear in the game's own window, pages in the browser.</summary>
sealed class DesktopExt : INativeInterface
{
    const int Granted = 2;
    const string DeviceIdKey = "DeviceUniqueId";

    public string GetCurrentLocaleID() => Device.Region is { Length: > 0 } region ? region : Device.Language.Split('-')[0];

    public string GetBundleVersion() => Device.Version;

    public int GetBundleVersionCode()
    {
        var version = Version.Parse(Device.Version);
        return version.Major * 10000 + version.Minor * 100 + version.Build;
    }

    /// <summary>A random text that is made once. Services know it only in the form that the ids of phones have.</summary>
    public string VendorIdentifier()
    {
        if (Preferences.GetText(DeviceIdKey) == "")
            Saved.Set(DeviceIdKey, $"{Guid.NewGuid()}_GUID");
#pragma warning disable CA5351 // it gives the id its form and protects nothing
        return Convert.ToHexStringLower(MD5.HashData(Encoding.ASCII.GetBytes(Preferences.GetText(DeviceIdKey))));
#pragma warning restore CA5351
    }

    /// <summary>Other programs keep theirs.</summary>
    public int GetMediaVolume() => (int)MathF.Round(JxSoundHelper.VolumeMaster * 100);

    public void SetMediaVolume(int volume) => JxSoundHelper.VolumeMaster = Math.Clamp(volume, 0, 100) / 100f;

    public void SetPreferredMinViewSize(float width, float height) => Window.MinSize = new(width, height);

    public float GetUsedMemoryByMegabytes() => Device.UsedMemory;

    public float GetTotalMemoryByMegabytes() => Device.Memory;

    /// <summary>As of the last time that the runtime looked.</summary>
    public float GetAvailableMemoryByMegabytes() => Device.Memory - (GC.GetGCMemoryInfo().MemoryLoadBytes >> 20);

    public bool CanOpenURL(string url) => Device.CanOpenAddress(url);

    public bool OpenURL(string url) => Device.OpenAddress(url);

    public bool OpenStore(string appid)
    {
        var page = PlatformContext.ConfigurationTable.store_address;
        if (page != "")
            return Device.OpenAddress(string.Format(CultureInfo.InvariantCulture, page, Uri.EscapeDataString(appid)));
        R7NLogger.LogWarning("This build has no store page: store_address is empty.");
        return false;
    }

    public async Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton) =>
        await Alerts.Show(
            title, message, string.IsNullOrEmpty(negativeButton) ? [positiveButton] : [positiveButton, negativeButton]) == 0;

    public async Task<bool> ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls) =>
        await Alerts.Show(title, message, [.. linkTexts.Zip(urls, (text, url) => new AlertLink(text, url))], positiveButton) == 0;

    public async Task<int?> ShowAlertWithNumberInput(string title, string message, string positiveButton) =>
        await Alerts.AskNumbers(title, message, positiveButton, "") is [var number] ? number : null;

    /// <summary>Asks again until there is such a day.</summary>
    public async Task<DateOnly?> ShowDateOfBirthPicker(string title, string message, string positiveButton)
    {
        while (await Alerts.AskNumbers(title, message, positiveButton, "YYYY", "MM", "DD") is [var year, var month, var day])
        {
            var text = string.Create(CultureInfo.InvariantCulture, $"{year:0000}-{month:00}-{day:00}");
            if (DateOnly.TryParse(text, CultureInfo.InvariantCulture, out var date) && date <= DateOnly.FromDateTime(Clock.Now))
                return date;
        }
        return null;
    }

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
