using Cellora.Consent;

namespace Cellora.Ads;

/// <summary>
/// Asks for consent through the network's own forms. Whether to ask is found out as soon as the player's age is known, so that
/// the form is ready when the start comes to it.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IUmpConsent))]
sealed class AdMobUmpConsent : IUmpConsent, IUmpPrivacyOptions
{
    const string GppKey = "IABGPP_HDR_GppString";

    static readonly UmpResult notRequired = new(UmpStatusType.NotRequired, "ConsentStatus is NotRequired");

    UmpResult loaded = new(UmpStatusType.BeforeLoad, "");

    /// <summary>
    /// How far the loading has come. It runs once; after a failure <see cref="ShowAgain"/> is the way to the form.
    /// </summary>
    public UmpStatusType Status => loaded.Status;

    public string Message => loaded.Message;

    /// <summary>Where a consent is asked for, its form covers these choices as well.</summary>
    [Guarded(GuardFamily.Game)]
    public bool IsUsPrivacyOptionsRequired =>
        Sdk is { ConsentStatus: ConsentStatus.NotRequired, ArePrivacyOptionsRequired: true };

    static IConsentSdk Sdk => IConsentSdk.Current;

    public void Load()
    {
        if (Controllers.LastResult is { } age)
            LoadInternal(age).Forget();
        else
            Controllers.OnAgeChecked += OnAgeCheckedOnce;
    }

    public async Task<UmpResult?> Show()
    {
        if (Status == UmpStatusType.BeforeLoad)
            await Frames.Until(() => Status != UmpStatusType.BeforeLoad);
        var result = Status == UmpStatusType.ReadyToShow ? await ShowForm() : loaded;
        R7NLogger.Log($"[CMP] Show result={result?.Status} canRequestAds={Sdk.CanRequestAds} message={result?.Message}");
        return result;
    }

    public async Task<UmpResult?> ShowAgain()
    {
        if (await Update(Controllers.IsRestricted(Restrictions.UmpPopup)) is { } updateError)
            return new(UmpStatusType.UpdateError, updateError);
        if (Sdk.ConsentStatus == ConsentStatus.NotRequired)
            return Logged(notRequired);
        return await LoadForm() is { } loadError ? new(UmpStatusType.ShowError, loadError) : await ShowForm();
    }

    public async Task<UmpResult?> ShowPrivacyOptionsAsync()
    {
        if (!IsUsPrivacyOptionsRequired)
            return new(UmpStatusType.NotRequired, "US privacy options is not required");
        if (await ErrorOf(Sdk.ShowPrivacyOptionsForm, "ShowPrivacyOptionsForm error : ") is { } error)
            return new(UmpStatusType.ShowError, error);
        PublishUsOptOut();
        return new(UmpStatusType.NotRequired, "Privacy options form closed");
    }

    void OnAgeCheckedOnce(AgeCheckResult age)
    {
        Controllers.OnAgeChecked -= OnAgeCheckedOnce;
        LoadInternal(age).Forget();
    }

    /// <summary>The start waits for an outcome, so there is one whatever fails.</summary>
    async Task LoadInternal(AgeCheckResult age) =>
        loaded = await Prepare(age.IsRestricted(Restrictions.UmpPopup)) ?? new(UmpStatusType.UpdateError, "update error !!");

    static async Task<UmpResult?> Prepare(bool isUnderAge)
    {
        if (await Update(isUnderAge) is { } updateError)
            return new(UmpStatusType.UpdateError, updateError);
        PublishUsOptOut();
        return Sdk.ConsentStatus switch
        {
            ConsentStatus.Obtained => Logged(new(UmpStatusType.Obtained, "ConsentStatus is Obtained")),
            ConsentStatus.NotRequired => Logged(notRequired),
            _ => await LoadForm() is { } loadError ? new(UmpStatusType.LoadError, loadError) : new(UmpStatusType.ReadyToShow, ""),
        };
    }

    static async Task<UmpResult?> ShowForm()
    {
        if (await ErrorOf(Sdk.ShowForm, "ConsentForm.Show .. error : ") is { } error)
            return new(UmpStatusType.ShowError, error);
        R7NLogger.Log("Show success");
        return CMPDataAccess.IsAgreedReadFromPurposeConsent()
            ? new(UmpStatusType.Agreed, "Agreed")
            : new(UmpStatusType.Rejected, "Reject");
    }

    // The next three answer "no error" with none, so a guard would turn their failure into a success.
    [NonTryCatchable]
    static async Task<string?> Update(bool isUnderAge)
    {
        var error = await Sdk.Update(isUnderAge);
        R7NLogger.Log($"[CMP] Update status={Sdk.ConsentStatus} canRequestAds={Sdk.CanRequestAds} error={error}");
        R7NLogger.Log(error == null ? "Consent information updated." : "update error !!");
        return error;
    }

    [NonTryCatchable]
    static Task<string?> LoadForm()
    {
        R7NLogger.Log("Load the initial consent request form for the user.");
        return ErrorOf(Sdk.LoadForm, "ConsentForm.Load .. error : ");
    }

    [NonTryCatchable]
    static async Task<string?> ErrorOf(Func<Task<string?>> step, string logPrefix)
    {
        var error = await step();
        if (error != null)
            R7NLogger.Log(logPrefix + error);
        return error;
    }

    [Guarded(GuardFamily.Game)]
    static void PublishUsOptOut()
    {
        if (GppUsNatReader.TryReadUsOptOut(NativeDataStore.GetString(GppKey, ""), out var state))
            UmpPrivacySignal.Publish(state);
    }

    static UmpResult Logged(UmpResult result)
    {
        R7NLogger.Log(result.Message);
        return result;
    }
}
