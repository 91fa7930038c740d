namespace Cellora.Store;

/// <summary>
/// The store as a module of the platform: loads catalogue and wallet at once, and connects to the store in the background.
/// </summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(IModuleContext))]
sealed partial class LedgerwickInstance : IModuleContext, IApplicationEventListener
{
    const int NetworkPollMilliseconds = 1000;

    LedgerwickScriptable scriptable = new();

    static LedgerwickInstance() => App.Resetting += () => Instance = null;

    public static LedgerwickInstance? Instance { get; private set; }

    public int CallbackOrder => 0;

    public void Initialize()
    {
        R7NLogger.Log("r7nplatform.store :: LedgerwickContext Awake Start");
        var hasCatalogue = LoadScriptable();
        Assertion.Check(hasCatalogue,
            "Cannot load the resource LedgerwickScriptable. Please check that it was created as the platform guide says.");
        Instance = this;
        if (!hasCatalogue) // a wallet that knows no goods would drop them all at its first save
        {
            Log.Warning($"The resource {nameof(LedgerwickScriptable)} can't be read: this run has neither wallet nor store.");
            return;
        }

        var wallet = new WalletInstance(this);
        Wallet.Current = wallet;
        wallet.Load();
        ApplicationEventHelper.AddListener(this);
        R7NLogger.Log("r7nplatform.store :: LedgerwickContext Awake End");
        InitLedgerwick().Forget();
    }

    public void OnApplicationFocus(bool focused) { }

    public void OnApplicationPause(bool paused)
    {
        if (paused)
            SaveWallet();
    }

    public void OnApplicationQuit() => SaveWallet();

    public static void SaveWallet()
    {
        if (Wallet.IsValid())
            Wallet.Save();
    }

    bool LoadScriptable()
    {
        if (Resources.Text(nameof(LedgerwickScriptable)) is not { } text || Json.Read<LedgerwickScriptable>(text) is not { } read)
            return false;
        scriptable = read;
        return InventoryItems.Length > 0;
    }

    static async Task InitLedgerwick()
    {
        await Frames.Next();
        R7NLogger.Log("r7nplatform.store :: R7NPlatform.Store.LedgerwickInstance InitLedgerwick Start");
        await IapUtils.WaitUntil(static () => Device.IsOnline, NetworkPollMilliseconds);

        // A shop screen may have been quicker to connect; the prices are still due then.
        await Ledgerwick.Initialize();
        await IapUtils.WaitUntil(static () => Ledgerwick.InitState != InitStateType.Initializing);
        if (!Ledgerwick.IsInitialized)
            return;

        if (Ledgerwick.UpdateServerPrices())
            Preferences.Save();
        if (ApplicationUtil.IsRuntimeGoogleStore)
            await Ledgerwick.Restore();
        R7NLogger.Log("r7nplatform.store :: R7NPlatform.Store.LedgerwickInstance InitLedgerwick End");
    }
}
