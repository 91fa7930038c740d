namespace Cellora.Consent;

/// <summary>The canvas of one dialogue. It answers once, and with false when its scene goes.</summary>
[Guarded(GuardFamily.Platform)]
sealed class AccountDeletionRootPopup : AccountDeletionPopupBase
{
    const string Folder = "AccountDeletion/AccountDeletion";

    readonly TaskCompletionSource<bool> answer = new();

    static AccountDeletionRootPopup() => App.Resetting += () => CheatPadHandler = null;

    public static CheatPadHandler? CheatPadHandler { get; set; }

    public IScreenOrientationProvider OrientationProvider { get; set; } = new ScreenOrientationProvider();

    public static void AddTemplates()
    {
        Templates.Add(Folder + "ConsentRoot", static () => DialogueWindows.Root(new AccountDeletionRootPopup()));
        Templates.Add(Folder + "Consent.portrait", static () => new AccountDeletionConsentPopup().Layout(592));
        Templates.Add(Folder + "Consent.landscape", static () => new AccountDeletionConsentPopup().Layout(880));
        Templates.Add(Folder + "Confirm", static () => new AccountDeletionConfirmPopup().Layout());
        Templates.Add(Folder + "Fail", static () => new AccountDeletionFailPopup().Layout());
        Templates.Add(Folder + "Complete", static () => new AccountDeletionCompletePopup().Layout());
    }

    [NonTryCatchable]
    public static AccountDeletionRootPopup Instantiate() =>
        DialogueWindows.Make<AccountDeletionRootPopup>(Folder + "ConsentRoot");

    public Task<bool> Show()
    {
        var shape = PopupUtility.ConvertOrientationToNoDirectionName(OrientationProvider.GetOrientation());
        Make<AccountDeletionConsentPopup>("Consent." + shape).Initialize(ShowConfirmPopup, Cancel);
        return answer.Task;
    }

    public Task<bool> ShowFailPopup() => ShowOutcome("Fail");

    public Task<bool> ShowCompletePopup() => ShowOutcome("Complete");

    public override void Cancel() => answer.TrySetResult(false);

    protected override void OnCreated() => Subscribe(Screen.Resized, _ => FitWindow());

    protected override void OnEnabled()
    {
        base.OnEnabled();
        FitWindow();
        CheatPadHandler?.AddCheatPadView();
    }

    protected override void OnDisabled()
    {
        CheatPadHandler?.RemoveCheatPadView();
        base.OnDisabled();
    }

    /// <summary>The screen lock keeps the back key from the screens below, and so from their usual way to us.</summary>
    protected override void OnFrame()
    {
        if (!Input.WentBack)
            return;
        Input.Consume(Key.Escape); // or it would also close what the end of the dialogue uncovers
        AccountDeletionHelper.ClosePopup();
    }

    protected override void OnDestroyed() => Cancel();

    void ShowConfirmPopup()
    {
        var popup = Make<AccountDeletionConfirmPopup>("Confirm");
        popup.Initialize(Agree, popup.Owner.DestroyNow);
    }

    Task<bool> ShowOutcome(string name)
    {
        Make<AccountDeletionCommonOkPopupBase>(name).Initialize(Agree);
        return answer.Task;
    }

    void Agree() => answer.TrySetResult(true);

    [NonTryCatchable]
    T Make<T>(string name) where T : Component => DialogueWindows.Make<T>(Folder + name, Owner);

    void FitWindow() => PopupUtility.UpdateUIWithOrientation(this, OrientationProvider.GetOrientation());
}
