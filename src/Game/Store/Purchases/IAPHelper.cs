/*
 * Opens the connection to the store and keeps its state. Initialize starts the services, runs the
 * checks and calls Connect, which hands the catalogue to Service and polls for a result. The store
 * reports through OnInitialized or OnInitializeFailed, and FinishConnecting turns that report into
 * InitState and the output that Connect waits for.
 */
namespace Cellora.Store;

/// <summary>
/// The game's side of the conversation with the store. Each request waits for an answer of its own, and each transaction is
/// granted and saved before it is confirmed. This file connects; the game comes in through <see cref="Ledgerwick"/>.
/// </summary>
sealed partial class IAPHelper : IStoreListener
{
    const string ServicesEnvironment = "production";

    /// <summary>
    /// Set only while Connect waits. A further report still changes InitState but finds nobody to
    /// answer.
    /// </summary>
    Action<InitializationOutput>? answerInitialization;

    /// <summary>
    /// The new instance starts with the practice store and no request, so a real store must be put
    /// in again before connecting. The payer flags are static and need their own reset.
    /// </summary>
    static IAPHelper() => App.Resetting += () => (Instance, isRich, IsRichOver24Hours) = (new(), false, false);

    public static IAPHelper Instance { get; private set; } = new();

    /// <summary>Another store takes this place before the connection is made.</summary>
    public IStoreService Service { get; set; } = new PracticeStore();

    public InitStateType InitState { get; private set; }

    static LedgerwickInstance Catalogue =>
        LedgerwickInstance.Instance ?? throw new InvalidOperationException("The store module has not started yet.");

    public async Task<InitializationOutput> Initialize()
    {
        InitializationOutput output;
        try
        {
            await Service.StartServices(ServicesEnvironment);
            // Checked after the await, because another caller may have begun meanwhile. Nothing is
            // awaited between this check and Connect setting Initializing, so two callers can't
            // both pass.
            IapValidator.ValidateInitialization();
            output = await Connect();
        }
        catch (Exception failure)
        {
            output = new(false, ReasonOf(failure));
        }
        // These two refusals mean that another call does the connecting, and that call fires the
        // event. Other failures fire it as well.
        if (output.Reason is not (Reason.AlreadyOnProcess or Reason.AlreadyInitialized))
            Ledgerwick.FireFinishInitialize();
        return output;
    }

    public void OnInitialized()
    {
        R7NLogger.Log("IAPHelper.OnInitialized::");
        FinishConnecting(new(true, Reason.None));
        PurchaseReports.Connected();
    }

    public void OnInitializeFailed(string reason)
    {
        R7NLogger.LogWarning($"IAPHelper.OnInitializeFailed::reason : {reason}");
        FinishConnecting(new(false, IapUtils.Str2Reason(reason)));
        PurchaseReports.NotConnected(reason);
    }

    public void OnInitializeFailed(string reason, string message)
    {
        R7NLogger.LogWarning($"IAPHelper.OnInitializeFailed::reason : {reason} / message : {message}");
        FinishConnecting(new(false, IapUtils.Str2Reason(reason), message));
    }

    async Task<InitializationOutput> Connect()
    {
        InitializationOutput? output = null;
        // The callback and the state come before Service.Initialize, since the store may report
        // inside that call and the wait below would then never end.
        answerInitialization = answer => output = answer;
        InitState = InitStateType.Initializing;
        try
        {
            var products = Array.ConvertAll(Catalogue.ShopItems,
                static item => new StoreProduct(item.id, item.GetProductID(), item.productType, item.name, item.description));
            Service.Initialize(this, IapUtils.GetIapStoreName(), products);
        }
        catch (Exception failure)
        {
            FinishConnecting(new(false, ReasonOf(failure)));
        }
        await IapUtils.WaitUntil(() => output is not null);
        return output!;
    }

    void FinishConnecting(InitializationOutput output)
    {
        // A failure goes back to None, which ValidateInitialization accepts, so connecting can be
        // tried again.
        InitState = output.Ok ? InitStateType.Initialized : InitStateType.None;
        answerInitialization?.Invoke(output);
        answerInitialization = null;
    }

    /// <summary>The checks have logged their own refusals; anything else is logged here.</summary>
    static Reason ReasonOf(Exception failure)
    {
        if (failure is not CustomStoreException)
            R7NLogger.LogError(failure);
        // Exceptions carry their reason as text: a message equal to a Reason's name gives that
        // reason, anything else Unknown.
        return IapUtils.Str2Reason(failure.Message);
    }
}
