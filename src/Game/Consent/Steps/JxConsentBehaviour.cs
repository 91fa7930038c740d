namespace Cellora.Consent;

/// <summary>
/// Runs one consent step at a time, on a canvas above the screen lock. It is made when somebody needs it, and goes when its
/// step has ended.
/// </summary>
[Guarded(GuardFamily.Platform)]
sealed partial class JxConsentBehaviour : Component
{
    public const string TemplateName = "JxConsent";

    const string IS_GDPR_REJECTED_KEY = "JXCONSENT_IS_GDPR_REJECTED";

    static JxConsentBehaviour? instance;

    /// <summary>Of the step that began last.</summary>
    static Action? stepCallback;

    /// <summary>Somebody waits for an answer that can only come through this controller.</summary>
    bool isAsking;

    static JxConsentBehaviour() => App.Resetting += () => (instance, stepCallback, CheatPadHandler) = (null, null, null);

    /// <summary>Nothing only when it can't be built.</summary>
    public static JxConsentBehaviour? Instance
    {
        get
        {
            if (!IsAlive(instance))
                instance = Scenes.Find<JxConsentBehaviour>() ?? Create();
            instance?.LoadSetting();
            return instance;
        }
    }

    public static CheatPadHandler? CheatPadHandler { get; set; }

    /// <summary>The player's last answer in the ad service's form was no. Nobody then asks about tracking.</summary>
    public static bool IsGdprRejected
    {
        get => PreferenceUtil.GetBool(IS_GDPR_REJECTED_KEY);
        set
        {
            PreferenceUtil.SetBool(IS_GDPR_REJECTED_KEY, value);
            Preferences.Save();
        }
    }

    public JxConsentSetting Setting { get; private set; } = null!;

    public IScreenOrientationProvider OrientationProvider { get; set; } = new ScreenOrientationProvider();

    public static SceneObject Template() => new Canvas { Order = DrawOrder.Consent, With = { new JxConsentBehaviour() } };

    public void LoadSetting()
    {
        if (Setting is not null)
            return;
        Setting = JxConsentSetting.Load();
        Assertion.Check(Setting.DidFillEverything(), "JxConsent : Fill everything!");
    }

    public void UpdateUIWithOrientation(ScreenOrientation orientation) => PopupUtility.UpdateUIWithOrientation(this, orientation);

    protected override void OnCreated() => Subscribe(Screen.Resized, _ => FitWindow());

    protected override void OnEnabled()
    {
        FitWindow();
        CheatPadHandler?.AddCheatPadView();
    }

    protected override void OnDisabled() => CheatPadHandler?.RemoveCheatPadView();

    /// <summary>A scene that takes the question along leaves it unanswered.</summary>
    protected override void OnDestroyed()
    {
        if (isAsking)
            EndStep();
    }

    /// <summary>Takes the controller away with its windows, frees the screen and calls back.</summary>
    public int FinishConsent()
    {
        isAsking = false;
        Owner.DestroyNow();
        EndStep();
        return R7NConstants.Success;
    }

    static JxConsentBehaviour? Create()
    {
        var made = Templates.Make(TemplateName);
        Assertion.Check(made is not null, "JxConsentBehaviour.Instance resource is null");
        return made is null ? null : Scenes.Add(made).FindComponent<JxConsentBehaviour>();
    }

    static void BeginStep(Action? callback)
    {
        ScreenLock.Lock();
        stepCallback = callback;
    }

    static void EndStep()
    {
        ScreenLock.Unlock();
        TaskManager.ExecuteOnMainThread(() => stepCallback.Raise());
    }

    /// <summary>A question that can't be shown ends its step at once, as if the player had left it.</summary>
    int Ask(Action? callback, Func<int> show)
    {
        BeginStep(callback);
        isAsking = true;
        var status = show();
        if (status == R7NConstants.Fail)
            FinishConsent();
        return status;
    }

    void FitWindow() => UpdateUIWithOrientation(OrientationProvider.GetOrientation());
}
