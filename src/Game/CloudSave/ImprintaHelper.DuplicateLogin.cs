using System.Runtime.CompilerServices;
using Cellora.Account;

namespace Cellora.CloudSave;

// The social login belongs to another account. The choice between the two copies is then the choice of an account.
partial class ImprintaHelper
{
    const string DuplicateLog = "Imprinta :: ResolveDuplicateLogin : fail LoadDataIfNotEqual";

    /// <summary>The chosen copy of the other account waits here until the device has changed to it.</summary>
    static (SnapshotSet Data, string? Stamp, Dictionary<string, string> InsteadOf)? tempServerCopy;

    /// <summary>The player has seen in this run what another account has, to which their code leads. They are not asked twice.</summary>
    static bool isAccountOffered;

    /// <summary>
    /// Whose copy goes on, until the sync after the login tells of it. "None" is for copies that are alike: then the device
    /// changes to the other account unasked, with its own.
    /// </summary>
    public static ResolveDataConflictResult AccountChoice { get; private set; } = ResolveDataConflictResult.Error;

    public static bool IsResolverStartingUp => dataConflictResolver is { IsStartingUp: true };

    public static bool IsReadyToResolveDuplicateLogin() =>
        IsThere(dataConflictResolver, "ImprintaHelper.IsReadyToResolveDuplicateLogin dataConflictResolver is null")
        && dataConflictResolver.IsReadyToResolve;

    /// <summary>Only chooses: stamp and data stay as they are.</summary>
    [Guarded(Failure = ResolveDuplicateLoginResult.Error)]
    public static async Task<ResolveDuplicateLoginResult> ResolveDuplicateLogin(
        string clientUserId, string clientAccessToken, string serverUserId, string serverAccessToken)
    {
        Expect(clientUserId);
        Expect(clientAccessToken);
        Expect(serverUserId);
        Expect(serverAccessToken);
        AccountChoice = await syncs.Take(() => ChooseAccount(serverUserId, serverAccessToken));
        return AccountChoice switch
        {
            ResolveDataConflictResult.SelectClient => ResolveDuplicateLoginResult.SelectClient,
            ResolveDataConflictResult.SelectServer or ResolveDataConflictResult.None => ResolveDuplicateLoginResult.SelectServer,
            _ => ResolveDuplicateLoginResult.Error,
        };
    }

    /// <summary>The device keeps its copy. But that of the account which was chosen may be another game's newer one.</summary>
    public static Task<bool> SyncOwnAccount() => syncs.Take(static () => IsOwnCopySettled(mayBegin: true));

    /// <summary>The other account's game may have saved while the player was thinking. Of that, too, nothing may be lost.</summary>
    /// <returns>False when its copy has fallen behind what the player has chosen.</returns>
    public static async Task<bool> RefreshTempServerData()
    {
        if (tempServerCopy is not var (chosen, stamp, insteadOf)
            || await LoadOwnCopy(stamp) is not { result: R7QXBackend.SuccessResult } answer)
            return false;
        if (answer.isEqual)
            return true;
        if (SnapshotsOf(answer) is not { } current || chosen.HasLevelsMissingIn(current))
            return false;
        tempServerCopy = (current, answer.lastUpdatedAt, insteadOf);
        return true;
    }

    /// <returns>False also when the device has got something meanwhile that the player has not given up.</returns>
    public static bool SaveTempServerDataToClient()
    {
        var copy = tempServerCopy;
        tempServerCopy = null;
        return copy is var (data, stamp, insteadOf) && IsOnDevice(insteadOf) && TakeServerCopy(data, stamp);
    }

    [NonTryCatchable]
    static async Task<ResolveDataConflictResult> ChooseAccount(string serverUserId, string serverAccessToken)
    {
        if (!await IsOwnCopySettled(mayBegin: false)) // after a change of account nobody may ever see that copy again
            return ResolveDataConflictResult.Error;
        switch (await LoadDataIfNotEqual(serverUserId, serverAccessToken, LastUpdatedAt))
        {
            case { result: R7QXBackend.SuccessResult } answer:
                return await ChooseByCopies(DeserializeWithDataObjects(answer.serverData), answer.lastUpdatedAt);
            case { result: ImprintaConstants.FirstSync }:
                return ResolveDataConflictResult.SelectClient;
            case var refusal:
                R7NLogger.Log(refusal is null
                    ? $"{DuplicateLog}. response is null"
                    : $"{DuplicateLog} : result {refusal.result} / reason {refusal.reason}");
                return ResolveDataConflictResult.Error;
        }
    }

    /// <param name="mayBegin">Sends the first copy of an account that has none.</param>
    [NonTryCatchable]
    static async Task<bool> IsOwnCopySettled(bool mayBegin)
    {
        if (await LoadOwnCopy() is not { } answer)
            return false;
        if (answer.result == ImprintaConstants.FirstSync && !mayBegin)
            return true;
        var (result, choice) = await BringTogether(answer);
        if (choice == ResolveDataConflictResult.SelectServer)
            TellOfSync(result, choice);
        return result == SyncResult.Success;
    }

    [NonTryCatchable]
    static async Task<ResolveDataConflictResult> ChooseByCopies(SnapshotSet? serverData, string? serverStamp)
    {
        const string name = "ImprintaHelper.ResolveDuplicateLoginResult";
        if (!await WaitUntilReadyToResolveConflict(isRepeated: false))
        {
            R7NLogger.Log($"{name} : the player is elsewhere");
            return ResolveDataConflictResult.Error;
        }
        var clientData = GetAllClientDataObjects();
        if (!IsThere(serverData, $"{name} serverDatas is null") || !IsThere(clientData, $"{name} clientDatas is null"))
            return ResolveDataConflictResult.Error;

        // The code must not leave the account of the other games, or they would never hear of this one.
        if (dataConflictResolver!.MayChangeAccount(clientData, serverData))
            return ResolveDataConflictResult.None;

        isAccountOffered = true;
        var choice = await dataConflictResolver.Execute(LastUpdatedAt, clientData, serverStamp, serverData, changesAccount: true);
        if (choice == ResolveDataConflictResult.SelectServer)
        {
            if (!IsOnDevice(clientData.ToTexts())) // the store has delivered something
                return await ChooseByCopies(serverData, serverStamp);
            tempServerCopy = (serverData, serverStamp, clientData.ToTexts());
        }
        return choice == ResolveDataConflictResult.None ? ResolveDataConflictResult.Error : choice; // still open
    }

    static ResolveDataConflictResult ProcessResolveDuplicateLoginResult()
    {
        R7NLogger.Log("ImprintaHelper :: Login callback result is SuccessWithResolveDuplicateLogin."
            + " already synced when resolve duplicate login");
        var chosen = AccountChoice;
        AccountChoice = ResolveDataConflictResult.Error;
        return chosen;
    }

    static void Expect(string value, [CallerArgumentExpression(nameof(value))] string name = "") =>
        Assertion.Check(!string.IsNullOrEmpty(value), $"ImprintaHelper.ResolveDuplicateLogin {name} is null or empty");
}
