namespace Cellora.Flow;

/// <summary>Knows the weak devices, and asks less of them.</summary>
[Guarded]
static class QualitySettingHandler
{
    /// <summary>Megabytes.</summary>
    public const int LowRamMemorySize = 3072;
    public const int FullFrameRate = 60;
    public const int LowFrameRate = 30;
    const float LowResolution = 0.75f;

    /// <summary>A model is weak when its name holds all words of an entry.</summary>
    static readonly string[] CheckDeviceModels =
    [
        "moto,pure", "redmi,9a", "huawei,y9s", "vivo", "v2065", "v2029", "oppo,cph2239", "dandelion,9a", "galaxy,a12",
        "galaxy,a10s", "galaxy,a32", "vivo,1906", "y11,2019", "xiaomi,m2006c3lc", "joy,tab,2", "alcatel,9032w", "alcatel,apollo",
    ];

    static bool myDeviceTargetModel;
    static bool? isASTCSupported;
    static bool? isETC2Supported;

    static QualitySettingHandler() => App.Resetting += static () =>
    {
        (myDeviceTargetModel, DidLowSetting, Quality, ResolutionFactor) = (false, false, QualitySettingOption.Medium, null);
        isASTCSupported = isETC2Supported = null;
    };

    public static bool DidLowSetting { get; private set; }

    public static QualitySettingOption Quality { get; private set; }

    /// <summary>For displays that scale the picture themselves; nothing while they show it pixel for pixel.</summary>
    public static float? ResolutionFactor { get; private set; }

    public static bool IsLowRamMemory => myDeviceTargetModel || Device.Memory <= LowRamMemorySize;

    /// <summary>Weak, or short of memory. Uploads that can wait are then left out.</summary>
    public static bool IsLowEffect => IsLowRamMemory || LowMemoryHandler.IsMemoryLowWarning;

    public static void Initialize()
    {
        myDeviceTargetModel = CheckIsMyDeviceLow();
        if (IsLowRamMemory)
            SetLowSetting();
        else
            Window.FrameRate = FullFrameRate;
    }

    /// <summary>The list is one of phones. Some good laptops have those words in their names too.</summary>
    public static bool CheckIsMyDeviceLow() => BootWaits.IsPhone && IsWeakModel(Device.Model);

    public static bool IsWeakModel(string model)
    {
        model = model.ToLowerInvariant();
        if (!Array.Exists(CheckDeviceModels, entry => entry.Split(',').All(model.Contains)))
            return false;
        Debugger.Verbose($"OnANRSuspendedDeviceFound:{model}");
        return true;
    }

    /// <summary>A card that knows this compression of textures knows it in all block sizes.</summary>
    public static bool IsASTCSupported() => isASTCSupported ??= Device.HasGraphicsExtension("GL_KHR_texture_compression_astc_ldr");

    /// <summary>Desktop cards have it as a part of what they take over from the phones' GL.</summary>
    public static bool IsETC2Supported() => isETC2Supported ??= Device.HasGraphicsExtension("GL_ARB_ES3_compatibility");

    public static void SetLowSetting()
    {
        SetSettingAndDPIFactor(QualitySettingOption.Low, LowResolution);
        Window.FrameRate = LowFrameRate;
        DidLowSetting = true;
    }

    public static void SetSettingAndDPIFactor(QualitySettingOption option, float targetResolutionScale)
    {
        (Quality, ResolutionFactor) = (option, Device.Dpi * targetResolutionScale / 1000);
        Debugger.Verbose(FormattableString.Invariant(
            $"QualitySettingHandler_SetSettingAndDPIFactor_{ResolutionFactor},{Device.Dpi},{targetResolutionScale}"));
    }
}
