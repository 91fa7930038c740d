/*
 * Reports purchases and social logins through PembaBackend, and reads the records back to tell
 * whether the player has paid. The requests hang on the static state: they wait in WaitUntilReady
 * until IsReady is set to true, and those that need a social login go through WaitForBridge on top
 * of that. Setting IsReady to true also starts the lookup whose result goes to SupportFacts.
 * Refusals and failed waits are logged, and readers then return null.
 */
namespace Cellora.Account;

/// <summary>Keeps the record of paying players up to date, and lets support know whether this player is one.</summary>
[Guarded(GuardFamily.Background)]
static class PembaHelper
{
    public const string PEMBA_PU_KEY = "pemba_pu";

    static PembaState state;

    /// <summary>
    /// A static field outlives a reset of the app, so it is put back here; otherwise requests would
    /// go out on the readiness of the time before.
    /// </summary>
    static PembaHelper() => App.Resetting += () => state = PembaState.TryInitialize;

    /// <summary>From when it is settled whose progress this device has; before that the account may still change.</summary>
    public static bool IsReady
    {
        get => state == PembaState.Ready;
        set
        {
            R7NLogger.Log($"PembaHelper :: IsReady set : {value}");
            state = value ? PembaState.Ready : PembaState.TryInitialize;
            // Must come after the state is set, because the lookup itself waits for IsReady. It
            // isn't awaited, and setting true again starts another one.
            if (value)
                SetPuToHelpMetaData().Forget();
        }
    }

    /// <summary>
    /// The part after the last dot: "com.studio.game" gives "game", and an identifier without a dot
    /// is used whole.
    /// </summary>
    static string RepoId => NativeInterface.GetBundleIdentifier().Split('.')[^1];

    static LoginBridge? Bridge => TaloranHelper.GetLoginBridge(TaloranHelper.LoggedInType);

    public static void OnCompleteTaloranSocialLogin(LoginResult result, LoginBridge.TYPE type)
    {
        R7NLogger.Log("PembaHelper :: OnCompleteTaloranSocialLogin");
        if (result.IsSuccess())
            UpdateSocial().Forget();
    }

    /// <summary>This account's record, with the purchases of the player's other accounts added.</summary>
    public static async Task<PembaData?> GetData() => await GetRawData() is { } records ? MergeRawData(records) : null;

    public static async Task<PembaData[]?> GetRawData()
    {
        if (!await WaitUntilReady(nameof(GetData)))
            return null;
        // Without a bridge, as when there is no social login, the request carries the word "empty"
        // as its social id, not null.
        var answer = await PembaBackend.Read(TaloranHelper.AccessToken, new(RepoId, Bridge?.UniqueId ?? "empty"));
        return R7QXBackend.IsSuccess(answer) ? answer!.user : null;
    }

    /// <summary>Figures about the social login, over all our games.</summary>
    public static async Task<Dictionary<string, float>?> GetGlobalData()
    {
        if (await WaitForBridge(nameof(GetGlobalData)) is not { } bridge)
            return null;
        var answer = await PembaBackend.ReadAll(TaloranHelper.AccessToken, new(bridge.UniqueId));
        return R7QXBackend.IsSuccess(answer) ? answer!.response : null;
    }

    public static async Task UpdateSocial()
    {
        R7NLogger.Log("PembaHelper :: UpdateSocial");
        if (await WaitForBridge(nameof(UpdateSocial)) is not { } bridge)
            return;
        var answer = await PembaBackend.UpdateSocial(TaloranHelper.AccessToken, new(RepoId, bridge.UniqueId));
        LogRefusal(nameof(UpdateSocial), answer);
    }

    /// <summary>A report that fails is not repeated.</summary>
    public static async Task UpdatePurchase(string purchaseItem, string purchasePrice)
    {
        // Told before the wait, so support hears of the purchase even when the service has no
        // address or never gets ready.
        SupportFacts.Tell(PEMBA_PU_KEY, "true");
        if (!await WaitUntilReady(nameof(UpdatePurchase)))
            return;
        var answer = await PembaBackend.UpdatePurchase(TaloranHelper.AccessToken, new(RepoId, purchaseItem, purchasePrice));
        LogRefusal(nameof(UpdatePurchase), answer);
    }

    static async Task SetPuToHelpMetaData()
    {
        R7NLogger.Log("PembaHelper :: SetPuToHelpMetaData");
        // With a social login the figures over all games decide; without one, only this game's
        // record does, and a missing record or a count of 0 means "false".
        var isPaying = TaloranHelper.IsSocialLoggedIn ? await HasBoughtAnywhere() : await GetData() is { purchaseCount: > 0 };
        SupportFacts.Tell(PEMBA_PU_KEY, isPaying ? "true" : "false");
    }

    static async Task<bool> HasBoughtAnywhere()
    {
        if (await GetGlobalData() is not { } figures || !figures.TryGetValue("purchaseCount", out var count))
            return false;
        // The figure comes as a float: 3 means paying, 0 and 0.5 don't. Infinity would pass the
        // comparison, so IsFinite turns it down.
        var isPaying = float.IsFinite(count) && count >= 1;
        R7NLogger.Log($"PembaHelper :: SetPuToHelpMetaData :: has purchaseCount : isPU ? : {isPaying}");
        return isPaying;
    }

    static PembaData? MergeRawData(PembaData[] rawData)
    {
        // The player's own record supplies the fields that can't be added up, so without it the
        // result is null, whatever the other accounts have bought.
        if (Array.Find(rawData, static record => record.userId == TaloranHelper.UserId) is not { } own)
        {
            R7NLogger.Log("Pemba :: MergeRawData : could not found my data");
            return null;
        }

        // Own record with 2 purchases for 5 and another with 1 for 10 give a count of 3 and a sum
        // of 15; one rich account makes the result rich. Sum throws when the count overflows an
        // int.
        return new()
        {
            userId = own.userId,
            repoId = RepoId,
            isRich = rawData.Any(static record => record.isRich),
            purchaseCount = rawData.Sum(static record => record.purchaseCount),
            purchaseSum = rawData.Aggregate(0f, static (sum, record) => sum + record.purchaseSum),
            lastPurchaseItem = own.lastPurchaseItem,
            dataMap = own.dataMap,
            createdAt = own.createdAt,
            updatedAt = own.updatedAt,
            lastPurchaseAt = own.lastPurchaseAt,
        };
    }

    static async Task<bool> WaitUntilReady(string operation)
    {
        const string name = "Pemba :: WaitUntilReady";
        R7NLogger.Log(name);
        // An empty address is checked first, so that nobody waits for a service that isn't there.
        // TaloranHelper.IsReady is looked at only after the wait.
        if (PembaConfig.Url != "" && await PatientWait.Until(static () => IsReady, name, "Pemba :: WaitUnitlReady")
            && TaloranHelper.IsReady)
            return true;
        LogFailure(operation, "IsReady is false");
        return false;
    }

    static async Task<LoginBridge?> WaitForBridge(string operation)
    {
        if (!await WaitUntilReady(operation))
            return null;
        // Looked up only after the wait, since the login type may change until the account is
        // settled.
        if (Bridge == null)
            LogFailure(operation, TaloranHelper.IsSocialLoggedIn ? "bridge is null" : "IsSocialLoggedIn is false");
        return Bridge;
    }

    static void LogRefusal(string operation, R7QXResponse? answer)
    {
        if (!R7QXBackend.IsSuccess(answer))
            LogFailure(operation, $"response result is not success. reason : {answer?.reason ?? "null response"}");
    }

    static void LogFailure(string operation, string reason) => R7NLogger.Log($"PembaHelper :: {operation} Fail. {reason}");
}
