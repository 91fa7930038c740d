using System.Globalization;
using System.Numerics;
using SkiaSharp;

namespace Cellora;

/// <summary>Windows, macOS and Linux: questions appear in the game's own window, pages in the browser.</summary>
sealed class DesktopExt : NativeInterfaceBase
{
    const int Granted = 2;

    public override string GetCurrentLocaleID() =>
        Device.Region is { Length: > 0 } region ? region : Device.Language.Split('-')[0];

    public override int GetBundleVersionCode()
    {
        var version = Version.Parse(Device.Version);
        return version.Major * 10000 + version.Minor * 100 + version.Build;
    }

    /// <summary>Of a random text that is made once.</summary>
    public override string VendorIdentifier() => Digest(StaticAdvertiserIdentifier(), "ADID");

    /// <summary>Other programs keep theirs.</summary>
    public override int GetMediaVolume() => (int)MathF.Round(JxSoundHelper.VolumeMaster * 100);

    public override void SetMediaVolume(int volume) => JxSoundHelper.VolumeMaster = Math.Clamp(volume, 0, 100) / 100f;

    public override void SetPreferredMinViewSize(float width, float height) => Window.MinSize = new(width, height);

    public override Vector2 GetContentSize() => Screen.Size;

    /// <summary>The window is all that the game knows of the device.</summary>
    public override Vector2 GetDeviceSize() => Screen.Size;

    public override float GetUsedMemoryByMegabytes() => Device.UsedMemory;

    /// <summary>The same here: no memory is shared with other games.</summary>
    public override float GetRSSMemoryByMegabytes() => Device.UsedMemory;

    public override float GetTotalMemoryByMegabytes() => Device.Memory;

    /// <summary>As of the last time that the runtime looked.</summary>
    public override float GetAvailableMemoryByMegabytes() => Device.Memory - (GC.GetGCMemoryInfo().MemoryLoadBytes >> 20);

    public override bool CanOpenURL(string url) => Device.CanOpenAddress(url);

    public override bool OpenURL(string url) => Device.OpenAddress(url);

    public override bool OpenOwnURL(string url) => Device.OpenOwnAddress(new(url));

    public override bool OpenStore(string appid)
    {
        var page = PlatformContext.ConfigurationTable.store_address;
        if (page != "")
            return Device.OpenAddress(string.Format(CultureInfo.InvariantCulture, page, Uri.EscapeDataString(appid)));
        R7NLogger.LogWarning("This build has no store page: store_address is empty.");
        return false;
    }

    public override Task<bool> SystemAlert(string title, string message, string positiveButton, string? negativeButton) =>
        ShowAlert(title, message, positiveButton, negativeButton);

    public override async Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton) =>
        await Alerts.Show(
            title, message, string.IsNullOrEmpty(negativeButton) ? [positiveButton] : [positiveButton, negativeButton]) == 0;

    public override async Task<bool> ShowAlertWithLinks(
        string title, string message, string positiveButton, string[] linkTexts, string[] urls) =>
        await Alerts.Show(title, message, [.. linkTexts.Zip(urls, (text, url) => new AlertLink(text, url))], positiveButton) == 0;

    public override async Task<int?> ShowAlertWithNumberInput(string title, string message, string positiveButton) =>
        await Alerts.AskNumbers(title, message, positiveButton, "") is [var number] ? number : null;

    /// <summary>Asks again until there is such a day.</summary>
    public override async Task<DateOnly?> ShowDateOfBirthPicker(string title, string message, string positiveButton)
    {
        while (await Alerts.AskNumbers(title, message, positiveButton, "YYYY", "MM", "DD") is [var year, var month, var day])
            if (DayOf(year, month, day) is { } date)
                return date;
        return null;
    }

    /// <summary>The player pastes the text wherever he likes. Pictures can't be passed on like that.</summary>
    public override Task<bool> ShowShare(string title, string message, SKBitmap? picture)
    {
        if (picture != null)
            R7NLogger.LogWarning("Only the text is shared: the clipboard takes no pictures.");
        Device.Clipboard = message;
        return Task.FromResult(false);
    }

    /// <summary>Programs need no permission here.</summary>
    public override Task<int> GrantPermission(string permission) => Task.FromResult(Granted);

    public override int HasPermission(string permission) => Granted;

    public override bool HasCamera() => false;
}
