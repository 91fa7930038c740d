namespace Cellora.Consent;

/// <summary>
/// Asks the player for what the game needs before play: the terms, personalised ads, and on iOS tracking. Every step ends,
/// frees the screen and calls back, whatever fails in it; none has a time limit, since the player may be reading.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class JxConsentHelper
{
    /// <summary>The terms in the window for the player's region.</summary>
    public static int Begin(Action? callback) => JxConsentBehaviour.Instance?.Begin(callback) ?? GiveUp(callback);

    /// <summary>The terms as a short notice.</summary>
    public static int BeginWithSystemAlert(Action? callback) =>
        JxConsentBehaviour.Instance?.BeginWithSystemAlert(callback) ?? GiveUp(callback);

    /// <summary>The system's question about tracking, where there is one.</summary>
    public static int BeginATT(Action? callback) => JxConsentBehaviour.BeginATT(callback);

    /// <summary>Lets the player choose again whether ads are personalised. It returns before the choice is made.</summary>
    public static int ShowOptOutAdsSetting(Action? callback)
    {
        if (JxConsentBehaviour.Instance is not { } controller)
            return GiveUp(callback);
        controller.ShowOptOutAdsSetting(callback).Forget();
        return R7NConstants.Success;
    }

    [Guarded(GuardFamily.Game)]
    public static int FinishConsent() => JxConsentBehaviour.Instance?.FinishConsent() ?? R7NConstants.Fail;

    public static Task<int> BeginAsync() => Follow(Begin);

    public static Task<int> BeginAsyncWithSystemAlert() => FollowUnless(Restrictions.ConsentPopup, BeginWithSystemAlert);

    public static Task<int> BeginATTAsync() => FollowUnless(Restrictions.AttPrompt, BeginATT);

    public static Task<int> ShowOptOutAdsSettingAsync() => Follow(ShowOptOutAdsSetting);

    /// <summary>The ad service's own form. It fails when that gave no usable answer.</summary>
    public static async Task<int> BeginCmpAsync() =>
        JxConsentBehaviour.Instance is { } controller ? await controller.BeginCmp() : R7NConstants.Fail;

    public static async Task<int> BeginAllAsync(bool skipATT = false)
    {
        await BeginAsync();
        await BeginCmpAsync();
        if (!skipATT)
            await BeginATTAsync();
        FinishConsent();
        return R7NConstants.Success;
    }

    static Task<int> FollowUnless(Restrictions restriction, Func<Action, int> step) =>
        Controllers.IsRestricted(restriction) ? Task.FromResult(R7NConstants.Success) : Follow(step);

    /// <summary>Goes on in the frame loop, not inside the callback: the step may still have its lock to release.</summary>
    static async Task<int> Follow(Func<Action, int> step)
    {
        var finished = false;
        if (step(() => finished = true) == R7NConstants.Fail)
            return R7NConstants.Fail;
        if (!finished)
            await Frames.Until(() => finished);
        return R7NConstants.Success;
    }

    static int GiveUp(Action? callback)
    {
        callback.Raise();
        return R7NConstants.Fail;
    }
}
