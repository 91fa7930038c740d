/*
 * Gathers the facts of an attempt in ClearInfoData between StartProcessWith and FinishProcessWith,
 * which sends them and closes the logger. While it is registered with CommonLogEventSender, each
 * pause writes the record to storage with a provisional end, and each return deletes it again. A
 * record still in storage when a logger is made therefore belongs to an attempt that never came
 * back, and the constructor sends it.
 */
namespace Cellora.Analytics;

/// <summary>
/// Follows one attempt at a level and reports its result. An attempt whose game ended during a pause is reported when the next
/// logger is made.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class ClearInfoLogger : ICommonLogger
{
    /// <summary>
    /// Runs before this attempt can save anything: there is one place in storage, and a pause would
    /// overwrite the earlier record.
    /// </summary>
    public ClearInfoLogger() => SendSavedLog();

    public ClearInfoData ClearInfoData { get; } = new();

    public ClearTimeStamp CurrentPhaseOn { get; private set; }

    /// <summary>
    /// Also true in PENDING, before StartProcessWith has been called.
    /// </summary>
    public bool IsProcessing => CurrentPhaseOn != ClearTimeStamp.DONE;

    ClearInfoDataMain Main => ClearInfoData.Main;

    public void StartProcessWith(int previousStar, bool isFirstTryLevel, int givenMove, ClearMissionInfo[]? startMissionInfos)
    {
        CurrentPhaseOn = ClearTimeStamp.PLAYING;
        // StageNameWithSession appends this id to the stage name until Close clears it, so ledger
        // records can be matched to the attempt.
        LedgerwickStage.Session = Guid.NewGuid().ToString();
        ClearInfoData.StartProcessWith(previousStar, isFirstTryLevel, givenMove, startMissionInfos);
        CommonLogEventSender.Register(this);
    }

    /// <summary>The level's label isn't reported from here: see <see cref="LedgerwickStage.SetStageName"/>.</summary>
    public void StartProcessWith(string levelInfo, int previousStar, bool isFirstTryLevel, int givenMove,
        ClearMissionInfo[]? startMissionInfos) =>
        StartProcessWith(previousStar, isFirstTryLevel, givenMove, startMissionInfos);

    public void SetFailReason(string newFailReason) => Main.failReason = newFailReason;

    public void SetDynamicDifficulty(string dynamicDifficulty) => Main.dynamicDifficulty = dynamicDifficulty;

    public void SetAssetBundleVersion(string assetBundleVersion) => Main.assetBundleVersion = assetBundleVersion;

    public void SetCustom(string value) => Main.customData = value;

    public void SetNarrowness(float narrowness) => Main.narrowness = ChanceClock.Format(narrowness);

    public void AddUsedItem(string itemId) => Main.usedItems.Add(itemId);

    public void AddInventoryItem(string itemId)
    {
        if (!Main.inventoryItems.Contains(itemId))
            Main.inventoryItems.Add(itemId);
    }

    /// <summary>
    /// Adds up over the attempt. MoveInfo derives the moves used from it: 20 given, 5 earned and 3
    /// left give 20_5_22_3.
    /// </summary>
    public void OnEarnMoveCount(int moveCount) => Main.earnMoveCount += moveCount;

    public void OnContinue() => Main.continueCount++;

    public void SendNarrowness(WinInfo winInfo, float narrowness)
    {
        // Stored first, because SendNarrownessLog reads it back from the record.
        SetNarrowness(narrowness);
        ClearInfoData.SendNarrownessLog(winInfo);
    }

    /// <summary>
    /// Leaves the attempt open. With moves left the provisional end is CANCEL, with none it is
    /// FAIL. It may come before or after OnApplicationPause, which never replaces an end that is
    /// already there.
    /// </summary>
    public void PauseProcessWith(int currentStar, int leftMove, ClearMissionInfo[]? currentMissionInfos, int endScore)
    {
        ClearInfoData.PauseProcessWith(currentStar, leftMove, currentMissionInfos, endScore);
        ClearInfoDataSerializer.SaveLog(ClearInfoData);
    }

    public void OnApplicationPause(bool isPaused)
    {
        // On return the saved copy has to go: the attempt continues and reports itself, and the
        // next logger would report it a second time.
        if (isPaused)
        {
            ClearInfoData.PauseProcessWith();
            ClearInfoDataSerializer.SaveLog(ClearInfoData);
        }
        else
            ClearInfoDataSerializer.RemoveSavedLog();
    }

    public void FinishProcessWith(WinInfo winInfo, int currentStar, int leftMove, ClearMissionInfo[]? finishMissionInfos,
        int endScore)
    {
        CurrentPhaseOn = ClearTimeStamp.FINISHING;
        // Replaces an end that a pause may have written, together with its time.
        ClearInfoData.FinishProcessWith(winInfo, currentStar, leftMove, finishMissionInfos, endScore);
        ClearInfoData.SendLog();
        Close();
    }

    /// <summary>
    /// Ends the attempt without a report. A logger that is merely forgotten would save its record at every later pause.
    /// </summary>
    public void Close()
    {
        CurrentPhaseOn = ClearTimeStamp.DONE;
        LedgerwickStage.Session = null;
        CommonLogEventSender.Unregister(this);
    }

    static void SendSavedLog()
    {
        if (!ClearInfoDataSerializer.HasSavedLog())
            return;

        Debugger.Verbose("SendSavedLog Start");
        if (ClearInfoDataSerializer.LoadSavedLog() is { } saved)
            saved.SendLog();
        else
            Debugger.Warning("SendSavedLog: Cannot Load!!!");
        // Done even if the record couldn't be read, or every new logger would stumble over it
        // again.
        ClearInfoDataSerializer.RemoveSavedLog();
    }
}
