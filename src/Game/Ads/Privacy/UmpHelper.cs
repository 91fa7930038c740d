/*
 * Holds the consent implementation and runs its forms. SetUmpConsent has to come first, as without
 * it the methods that show a form answer NoInstance. ShowConsent and ShowConsentAgain go through
 * Ask, which raises OnChangeConsent afterwards, while ShowPrivacyOptionsAsync goes straight to
 * ResultOf and raises nothing.
 */
namespace Cellora.Ads;

/// <summary>The door to the ads' consent forms. Every question gets a result, also when it fails.</summary>
static class UmpHelper
{
    static IUmpConsent? umpConsent;

    static UmpHelper() => App.Resetting += () => (umpConsent, OnChangeConsent) = (null, null);

    /// <summary>After each run of the consent form, also one that failed or showed nothing.</summary>
    public static event Action<UmpResult>? OnChangeConsent;

    public static bool UmpImplemented => umpConsent != null;

    /// <summary>
    /// False also when the implementation asks for consent but offers no privacy options.
    /// </summary>
    [Guarded(GuardFamily.Game)]
    public static bool IsUsPrivacyOptionsRequired => umpConsent is IUmpPrivacyOptions { IsUsPrivacyOptionsRequired: true };

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterAssembliesLoaded)]
    public static void SetUmpConsent(IUmpConsent? consent)
    {
        Assertion.Check(consent != null, "UmpHelper.SetUmpConsent consent is null");
        // A null leaves an implementation that was set earlier in place.
        umpConsent = consent ?? umpConsent;
    }

    public static Task<UmpResult> ShowConsent() => Ask(static consent => consent.Show(), "umpConsent.Show() result is null");

    public static Task<UmpResult> ShowConsentAgain() =>
        Ask(static consent => consent.ShowAgain(), "umpConsent.ShowAgain() result is null");

    public static async Task<UmpResult> ShowPrivacyOptionsAsync() => umpConsent is IUmpPrivacyOptions options
        ? await ResultOf(options.ShowPrivacyOptionsAsync, "privacyOptions.ShowPrivacyOptionsAsync() result is null")
        : new(UmpStatusType.NoInstance, "IUmpPrivacyOptions impl does not exist");

    static async Task<UmpResult> Ask(Func<IUmpConsent, Task<UmpResult?>> show, string withoutResult)
    {
        // No form has run here, so OnChangeConsent is not raised.
        if (umpConsent is not { } consent)
            return new(UmpStatusType.NoInstance, "IUmpConsent impl does not exist");
        var result = await ResultOf(() => show(consent), withoutResult);
        OnChangeConsent.Raise(result);
        return result;
    }

    static async Task<UmpResult> ResultOf(Func<Task<UmpResult?>> show, string withoutResult)
    {
        try
        {
            // Called inside the try, so a failure before the first await is caught too. A null and
            // an exception both become ShowError, the one with the given text, the other with its
            // own message.
            return await show() ?? new(UmpStatusType.ShowError, withoutResult);
        }
        catch (Exception failure)
        {
            R7NLogger.LogError(failure);
            return new(UmpStatusType.ShowError, failure.Message);
        }
    }
}
