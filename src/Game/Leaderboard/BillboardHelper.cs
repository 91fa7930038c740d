using Cellora.Account;
using static Cellora.Leaderboard.BillboardBackend;

namespace Cellora.Leaderboard;

/// <summary>The one door to the leaderboard service: its lists, the upload of a score, and its seasons.</summary>
[Guarded(GuardFamily.Background)]
static partial class BillboardHelper
{
    const string FirstUploadKey = "BILLBOARD_FIRST_UPLOAD";
    const string Name = nameof(BillboardHelper);

    static Task? farewell;

    static BillboardHelper() => App.Resetting += static () =>
        (lists, ExFunctions, CacheOnStart, TeamCapacity, farewell, OnListsOutdated) = (null, null, false, 0, null, null);

    /// <summary>Fetches both lists as soon as the account has started, before anybody asks for them.</summary>
    public static bool CacheOnStart { get; set; }

    public static IExternalFunctionsDelegate? ExFunctions { get; private set; }

    public static string Country => ExFunctions?.MyCountry ?? NativeInterface.GetCurrentLocaleID();

    /// <summary>The game has run here before, and no score has ever arrived.</summary>
    public static bool IsNeedMigration => IsFirstUpload && PlatformContext.Instance is { IsFirstRun: false };

    static bool IsFirstUpload => PreferenceUtil.GetBool(FirstUploadKey, true);

    [ReceiveInterfaceMethod(ReceiveInterfaceLoadType.AfterAssembliesLoaded)]
    public static void SetExternalFunctionsDelegate(IExternalFunctionsDelegate? functionsDelegate) =>
        ExFunctions = functionsDelegate;

    public static void Initialize()
    {
        R7NLogger.Log("BillboardHelper Initialize");
        lists = new();
        TaloranHelper.OnCompleteInit += OnCompleteInitTaloran;
        TaloranHelper.OnCompleteSocialLogin += OnCompleteTaloranSocialLogin;
    }

    /// <returns>Whether the service has taken the score.</returns>
    public static async Task<bool> UploadPlayerData(string? name, int score1, int score2, Dictionary<string, object?>? metaData)
    {
        if (!await TaloranHelper.WaitReady())
            return false;
        CheckGiven(name, nameof(name), nameof(UploadPlayerData));
        var request = new PlayersUpdateRequest(TaloranHelper.UserId, name, score1, score2, Country, metaData);
        if (!ValidateResponse(await PlayersUpdate(TaloranHelper.AccessToken, request), nameof(UploadPlayerData)))
            return false;

        if (IsFirstUpload)
        {
            PreferenceUtil.SetBool(FirstUploadKey, false);
            Preferences.Save();
        }
        ReserveUpdateAllCaches();
        return true;
    }

    /// <summary>
    /// Or the player would stand there twice, once as who they were before they took another game's account. What gets no answer is
    /// left to the next call; those who come together share one.
    /// </summary>
    public static Task LeaveFormerRanks() => farewell is { IsCompleted: false } ? farewell : farewell = SayFarewells();

    static async Task SayFarewells()
    {
        HashSet<string> tried = []; // the player may leave one more account meanwhile
        while (TaloranHelper.IsReady && TaloranHelper.LeftAccounts.FirstOrDefault(account => tried.Add(account.Key)) is
            { Key: { } userId, Value: var token })
            if (userId == TaloranHelper.UserId || await PlayersLeave(token))
            {
                TaloranHelper.LeftAccounts = new(TaloranHelper.LeftAccounts.Where(account => account.Key != userId));
                ReserveUpdateAllCaches();
            }
    }

    static void OnCompleteInitTaloran(LoginResult result, LoginBridge.TYPE type)
    {
        LeaveFormerRanks().Forget();
        if (CacheOnStart)
            UpdateAllCaches();
        else
            R7NLogger.Log("billboardhelper :: cache on start is fasle");
    }

    /// <summary>The player may be somebody else now.</summary>
    static void OnCompleteTaloranSocialLogin(LoginResult result, LoginBridge.TYPE bridgeType)
    {
        if (!result.IsSuccess())
            return;
        ReserveUpdateAllCaches();
        LeaveFormerRanks().Forget();
    }

    static void CheckGiven(string? value, string what, string methodName) =>
        Assertion.Check(!string.IsNullOrEmpty(value), $"Billboard :: {Name} :: {methodName} : {what} is NullOrEmpty");

    static bool ValidateResponse(BaseResponse? response, string methodName)
    {
        var fault = response is null ? "response is null"
            : response.IsFailure() ? $"result is failure / reason : {response.reason}"
            : null;
        R7NLogger.Log(fault is null ? $"{Name} :: success {methodName}" : $"{Name} :: fail {methodName} : {fault}");
        return fault is null;
    }
}
