using SkiaSharp;

namespace Cellora.Game.Tests;

/// <summary>A system that answers what the test wants, when the test wants it.</summary>
sealed class FakeSystem : INativeInterface
{
    public string Id { get; set; } = "vendor";
    public float FreeMemory { get; set; } = 900;
    public string Country { get; set; } = "US";
    public string Version { get; set; } = "1.2.3";
    public int APILevel { get; set; }
    public List<string> AskedPermissions { get; } = [];
    public float Memory { get; set; } = 1000;
    public bool HasAstc { get; set; }
    public bool PlaysMusic { get; set; }
    public TaskCompletionSource<bool> Answer { get; } = new();

    public string GetCurrentLocaleID() => Country;
    public string VendorIdentifier() => Id;
    public string GetBundleVersion() => Version;
    public int GetBundleVersionCode() => 1;
    public bool IsMusicPlaying() => PlaysMusic;
    public float GetUsedMemoryByMegabytes() => 100;
    public float GetTotalMemoryByMegabytes() => Memory;
    public bool SupportsAstcTextures(int blockSize) => HasAstc;
    public float GetAvailableMemoryByMegabytes() => FreeMemory;
    public int GetMediaVolume() => 100;
    public void SetMediaVolume(int volume) { }
    public void SetPreferredMinViewSize(float width, float height) { }
    public bool CanOpenURL(string url) => false;
    public bool OpenURL(string url) => Device.CanOpenAddress(url);
    public bool OpenStore(string appid) => false;
    public Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton) => Answer.Task;
    public Task<bool> ShowAlertWithLinks(string title, string message, string positiveButton, string[] linkTexts, string[] urls) => Answer.Task;
    public Task<bool> ShowShare(string title, string message, SKBitmap? picture) => throw new NotSupportedException();
    public int GetAndroidAPILevel() => APILevel;
    public int HasPermission(string permission) => 1;

    public Task<int> GrantPermission(string permission)
    {
        AskedPermissions.Add(permission);
        return Task.FromResult(1);
    }
}
