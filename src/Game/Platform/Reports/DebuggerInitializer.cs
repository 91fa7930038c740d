namespace Cellora;

/// <summary>
/// Nothing that is logged leaves the game before the player has agreed to the terms, where the law asks for that. Called from any
/// thread.
/// </summary>
public sealed class DebuggerInitializer : IDebuggerInitializer
{
    /// <summary>A country that can't be found out is one that asks.</summary>
    [Guarded(GuardFamily.Platform, Failure = true)]
    public bool IsDebuggerBlocked() =>
        !Platform.IsTOSAgreed && (NativeInterface.GetCurrentLocaleID() is not { } country || Platform.IsNeedTargetingAdsAgree(country));
}
