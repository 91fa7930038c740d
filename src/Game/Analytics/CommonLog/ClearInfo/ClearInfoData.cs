using Cellora.Store;
using static System.FormattableString;

namespace Cellora.Analytics;

/// <summary>One attempt at a level, and the events that tell of it.</summary>
[Guarded(GuardFamily.Utility)]
sealed class ClearInfoData
{
    /// <summary>The longest text that fits one value of an event.</summary>
    public const int LogMaxLength = 99;

    public ClearInfoDataMain Main { get; init; } = new();

    public ClearInfoDataOnStart? OnStart { get; set; }

    public ClearInfoDataOnFinish? OnFinish { get; set; }

    public string StageName => Main.stageName ?? LedgerwickStage.StageName;

    public string Narrowness => Main.narrowness ?? "";

    public double PlayTime => OnFinish?.playEnd - OnStart?.playStart ?? 0;

    public int ClearState => (int)(OnFinish?.winInfo ?? WinInfo.CANCEL);

    /// <summary>Stars before and after; -1 for what isn't known.</summary>
    public string StarInfo =>
        Invariant($"{(OnStart is { IsLastLv: false } ? OnStart.previousStar : -1)}_{OnFinish?.currentStar ?? -1}");

    public int ScoreInfo => OnFinish?.endScore ?? 0;

    /// <summary>Moves given, earned, used and left.</summary>
    public string MoveInfo => (OnStart?.givenMove, Main.earnMoveCount, OnFinish?.leftMove) is (int given, var earned, int left)
        ? Invariant($"{given}_{earned}_{given + earned - left}_{left}")
        : "0_0_0_0";

    string MissionInfo =>
        OnStart == null || OnFinish == null ? "NULL" : MakeMissionInfo(OnStart.startMissionInfo, OnFinish.finishMissionInfos);

    public void StartProcessWith(int previousStar, bool isFirstTryLevel, int givenMove, ClearMissionInfo[]? startMissionInfos) =>
        OnStart = new()
        {
            previousStar = previousStar,
            IsLastLv = isFirstTryLevel,
            givenMove = givenMove,
            startMissionInfo = startMissionInfos,
        };

    public void FinishProcessWith(WinInfo winInfo, int currentStar, int leftMove, ClearMissionInfo[]? finishMissionInfos,
        int endScore) =>
        OnFinish = new()
        {
            winInfo = winInfo,
            currentStar = currentStar,
            leftMove = leftMove,
            finishMissionInfos = finishMissionInfos,
            endScore = endScore,
        };

    /// <summary>Gives the record the end that holds if the player never comes back.</summary>
    public void PauseProcessWith(int currentStar, int leftMove, ClearMissionInfo[]? currentMissionInfos, int endScore)
    {
        Main.stageName = StageName;
        FinishProcessWith(leftMove > 0 ? WinInfo.CANCEL : WinInfo.FAIL, currentStar, leftMove, currentMissionInfos, endScore);
    }

    /// <summary>The same without any facts: an end that is there already knows more.</summary>
    public void PauseProcessWith()
    {
        Main.stageName = StageName;
        OnFinish ??= new() { winInfo = WinInfo.CANCEL };
    }

    /// <summary>When one of the two lists of items is too long for a value, both follow in events of their own.</summary>
    public void SendLog()
    {
        var used = string.Join('/', Main.usedItems);
        var inventory = string.Join('/', Main.inventoryItems.Select(id => Invariant($"{id}_{Wallet.GetItemCount(id)}")));
        var listsFollow = used.Length > LogMaxLength || inventory.Length > LogMaxLength;
        LogHelper.Log(CommonLogConstants.ClearInfoEventName,
            ClearState, ChanceClock.Format(PlayTime), StageName, StarInfo, Narrowness, MoveInfo,
            AnalyticsUtils.TruncateText(MissionInfo, LogMaxLength, suffix: ""), Main.continueCount, Main.failReason, ScoreInfo,
            Main.assetBundleVersion, Main.dynamicDifficulty, listsFollow ? "next" : used, listsFollow ? "next" : inventory,
            Main.customData);
        if (!listsFollow)
            return;
        LogHelper.Log("Clearinfo_usedItems", [StageName, .. GetSplitString(used)]);
        LogHelper.Log("Clearinfo_inventoryItems", [StageName, .. GetSplitString(inventory)]);
    }

    public void SendNarrownessLog(WinInfo winInfo) =>
        LogHelper.Log(CommonLogConstants.ClearInfoNarrownessEventName, (int)winInfo, Main.continueCount, StageName, Narrowness);

    static string MakeMissionInfo(ClearMissionInfo[]? prev, ClearMissionInfo[]? cur) => prev == null || prev.Length != cur?.Length
        ? ""
        : string.Join('/', prev.Zip(cur, (before, after) => Invariant($"{before.Name}_{before.Count}_{after.Count}")));

    static IEnumerable<string> GetSplitString(string origin) => origin.Chunk(LogMaxLength).Select(piece => new string(piece));
}
