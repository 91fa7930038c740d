/*
 * Answers questions about the phone from two sources: directly from IAndroid and its activity, or
 * through the plugin behind the Plugin property. Members that use the plugin can throw when it
 * can't be made, while those that ask the phone directly work without it. The one listener is made
 * with the object and handed to the plugin anew by Show before each question.
 */
using System.Numerics;

namespace Cellora;

/// <summary>
/// An Android phone. Most of it is done by our plugin there, which is made when it is first needed; when that fails, so does the
/// question, and the next one tries again.
/// </summary>
sealed partial class AndroidExt : NativeInterfaceBase
{
    readonly IAndroid phone;
    readonly NativeInterfaceManager listener;
    ICorvaneext? corvaneext;

    /// <summary>
    /// Listen only ties handlers to the new listener and runs none of them, so it can be called
    /// while the object is still being built.
    /// </summary>
    public AndroidExt(IAndroid phone) => (this.phone, listener) = (phone, Listen());

    ICorvaneext Plugin
    {
        get
        {
            if (corvaneext != null)
            {
                R7NLogger.Log("corvaneext instance already set!");
                return corvaneext;
            }
            R7NLogger.Log("corvaneext instance set!");
            try
            {
                // The field is set only once MakePlugin has returned, so a failure leaves it null
                // and the next access starts over.
                return corvaneext = phone.MakePlugin();
            }
            catch
            {
                R7NLogger.LogWarning("corvaneext instance set fail");
                // Passed on, since callers use the result without checking for null.
                throw;
            }
        }
    }

    public override string GetCurrentLocaleID()
    {
        // A country wins over a language, but only with two letters: "DE" stays "DE", while "419"
        // with the language "es" gives "es". With neither, the text is empty.
        var locale = phone.Country is { Length: 2 } country ? country : phone.Language ?? ""; // "419" is Latin America
        Log.Info($"Current Locale : {locale}");
        return locale;
    }

    public override string VendorIdentifier() => Digest(StaticAdvertiserIdentifier(), "ADID");

    /// <summary>
    /// Never fails for the caller: whatever goes wrong ends as a warning and NoAdvertisingId.
    /// </summary>
    public override string AdvertiserIdentifier()
    {
        try
        {
            var id = ReadAdvertisingId(phone.Activity);
            // A missing id and the hidden one are thrown as errors so that they take the same way
            // out as a failed read, through the catch below.
            if (string.IsNullOrEmpty(id))
                throw new InvalidOperationException("AdvertiserIdentifier : advertising_id is null");
            if (id == HiddenAdvertisingId)
                throw new InvalidOperationException("AdvertiserIdentifier : advertising_id is default value");
            R7NLogger.Log($"AndroidExt.AdvertiserIdentifier : {id}");
            return id;
        }
        catch (Exception exception)
        {
            Log.Warning($"AndroidExt.AdvertiserIdentifier fail : {exception.Message}");
            return NoAdvertisingId;
        }
    }

    public override int GetBundleVersionCode() => Plugin.GetBundleVersionCode();

    public override int GetAndroidAPILevel() => phone.ApiLevel;

    public override bool InitPlugin() => Plugin.init();

    public override bool IsRotationLock() => Plugin.isRotationLock();

    /// <summary>
    /// The size of the activity's root view, whereas GetDeviceSize asks the plugin about the
    /// device.
    /// </summary>
    public override Vector2 GetContentSize() => phone.Activity.RootViewSize;

    public override Vector2 GetDeviceSize() => Plugin.GetDeviceSize();

    public override DisplayMetrics GetDisplayMetrics() => phone.Activity.DisplayMetrics;

    public override int GetMediaVolume() => Plugin.GetMediaVolume();

    public override void SetMediaVolume(int volume)
    {
        // Zero is allowed; only a volume below it is reported.
        Assertion.Check(volume >= 0, "AndroidExt.SetMediaVolume volume instance is less than 0");
        Plugin.SetMediaVolume(volume);
    }

    /// <summary>
    /// PSS splits memory shared between processes among them, while RSS below counts it in full, so
    /// the two figures are not interchangeable. Neither is converted here.
    /// </summary>
    public override float GetUsedMemoryByMegabytes() => Plugin.getPSS();

    public override float GetRSSMemoryByMegabytes() => Plugin.getRSS();

    public override float GetTotalMemoryByMegabytes() => Plugin.getTotalMemoryByMegabytes();

    public override float GetAvailableMemoryByMegabytes() => Plugin.getAvailableMemoryByMegabytes();

    /// <summary>
    /// Callers get this text instead of null when the phone names no version.
    /// </summary>
    public override string GetWebViewVersion() => phone.GetWebViewVersion() ?? "Java NotFound";

    public override bool HasCamera()
    {
        var count = phone.CameraCount;
        Log.Info($"AndroidExt.Camera.getNumberOfCameras : {count}");
        return count > 0;
    }

    public override bool HasSystemFeature(string feature)
    {
        Missing.Check(feature, nameof(AndroidExt));
        var answer = phone.Activity.HasSystemFeature(feature);
        Log.Info($"AndroidExt.hasSystemFeature for {feature} returned {answer}");
        return answer;
    }

    /// <summary>One extension stands for all block sizes.</summary>
    public override bool SupportsAstcTextures(int blockSize) =>
        Device.HasGraphicsExtension("GL_KHR_texture_compression_astc_ldr");

    /// <summary>Each store has its own way to it.</summary>
    static string? ReadAdvertisingId(IActivity activity) =>
        ApplicationUtil.IsRuntimeGoogleStore ? activity.GetAdvertisingId()
        : ApplicationUtil.IsRuntimeAmazonStore ? activity.GetSecureSetting("advertising_id")
        : NoAdvertisingId;
}
