namespace Cellora;

/// <summary>
/// Nothing that is logged leaves the game before the player has agreed to the terms, where the law asks for that. Called from any
/// thread.
/// </summary>
[SendInterface(typeof(IDebuggerInitializer))]
sealed class DebuggerInitializer : IDebuggerInitializer
{
    /// <summary>Writes down what runs where: the first question about any log.</summary>
    [Guarded(GuardFamily.Platform)]
    public void Initialize() => Log.Info(Json.Write(new Dictionary<string, string>
    {
        ["app_id"] = NativeInterface.GetBundleIdentifier(),
        ["app_ver"] = NativeInterface.GetBundleVersion(),
        ["device_model"] = Device.Model,
        ["store_type"] = PlatformContext.StoreType.ToString(),
    }));

    /// <summary>A country that can't be found out is one that asks.</summary>
    [Guarded(GuardFamily.Platform, Failure = true)]
    public bool IsDebuggerBlocked() => !Platform.IsTOSAgreed && Platform.IsNeedTargetingAdsAgree();
}
