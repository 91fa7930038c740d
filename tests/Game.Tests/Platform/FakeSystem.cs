using SkiaSharp;

namespace Cellora.Game.Tests;

/// <summary>A system that answers what the test wants, when the test wants it.</summary>
sealed class FakeSystem : NativeInterfaceBase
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

    public override string GetCurrentLocaleID() => Country;
    public override string VendorIdentifier() => Id;
    public override string GetBundleVersion() => Version;
    public override int GetBundleVersionCode() => 1;
    public override bool IsMusicPlaying() => PlaysMusic;
    public override float GetUsedMemoryByMegabytes() => 100;
    public override float GetTotalMemoryByMegabytes() => Memory;
    public override bool SupportsAstcTextures(int blockSize) => HasAstc;
    public override float GetAvailableMemoryByMegabytes() => FreeMemory;
    public override bool OpenURL(string url) => Device.CanOpenAddress(url);
    public override Task<bool> SystemAlert(string title, string message, string positiveButton, string? negativeButton) => Answer.Task;
    public override Task<bool> ShowAlert(string title, string message, string positiveButton, string? negativeButton) => Answer.Task;
    public override Task<bool> ShowAlertWithLinks(string title, string message, string positiveButton, string[] linkTexts, string[] urls) => Answer.Task;
    public override Task<bool> ShowShare(string title, string message, SKBitmap? picture) => throw new NotSupportedException();
    public override int GetAndroidAPILevel() => APILevel;
    public override int HasPermission(string permission) => 1;

    public override Task<int> GrantPermission(string permission)
    {
        AskedPermissions.Add(permission);
        return Task.FromResult(1);
    }
}
