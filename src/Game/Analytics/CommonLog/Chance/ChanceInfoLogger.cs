using Cellora.Store;

namespace Cellora.Analytics;

/// <summary>
/// Follows one offer (a video, an ad, a purchase, something for coins) from its showing to its outcome, and reports it once.
/// </summary>
[Guarded(GuardFamily.Utility)]
sealed class ChanceInfoLogger : ICommonLogger
{
    readonly Dictionary<Classification, ChanceInfoMaker> makerOf = new ChanceInfoMaker[]
    {
        new ChanceMaker(), new RewardMaker(), new InterstitialMaker(), new IapMaker(), new UseCoinMaker(),
    }.ToDictionary(maker => maker.Type);
    readonly bool isRepeat;

    /// <summary>Made when the offer is shown. A repeated showing is reported only if the player takes it.</summary>
    public ChanceInfoLogger(string where, How how, bool isRepeat)
    {
        this.isRepeat = isRepeat;
        CommonLogEventSender.Register(this);
        Offer.StartProcess(new OpenIn(Classification.CHANCE, how, where));
    }

    public Classification CurrentState { get; private set; } = Classification.CHANCE;

    public ChanceTimeStamp CurrentTimeOn { get; private set; } = ChanceTimeStamp.OPEN;

    /// <summary>The last value of the report, for the owner to fill.</summary>
    public string? CustomContent { get; set; } = "";

    ChanceInfoMaker Offer => makerOf[Classification.CHANCE];

    bool IsDoneTime => CurrentTimeOn == ChanceTimeStamp.DONE;

    /// <summary>The player takes the offer in this form.</summary>
    public void ChanceClassification(Classification classification, string detailLocation)
    {
        if (IsDoneTime)
            return;
        (CurrentTimeOn, CurrentState) = (ChanceTimeStamp.START, classification);
        Offer.EndProcess(new EndOut(Classification.CHANCE, ""));
        CurrentMaker("DoStartProcessWith")?.StartProcess(new StartIn(classification, detailLocation));
    }

    public void EndProcessWith(PurchaseOutput purchaseOutput) =>
        EndProcessWith(purchaseOutput.Ok ? ChanceInfoMaker.Success : purchaseOutput.Reason.ToString());

    /// <summary>Any text but "success" tells why it failed.</summary>
    public void EndProcessWith(string userCondition)
    {
        if (IsDoneTime || CurrentMaker("DoEndProcessWith") is not { } maker)
            return;
        maker.EndProcess(new EndOut(CurrentState, userCondition));
        if (!isRepeat || maker != Offer)
            SendLogOf(Manufacture(maker));
        CurrentTimeOn = ChanceTimeStamp.DONE;
        CommonLogEventSender.Unregister(this);
    }

    public void OnApplicationPause(bool isPaused) => makerOf.GetValueOrDefault(CurrentState)?.OnApplicationPause(isPaused);

    ChanceInfoMaker? CurrentMaker(string step)
    {
        if (!makerOf.TryGetValue(CurrentState, out var maker))
            Debugger.Warning($"chanceinfo maker is null, {step} will not progress");
        return maker;
    }

    ChanceInfo Manufacture(ChanceInfoMaker last)
    {
        var info = new ChanceInfo();
        if (CurrentState != Classification.INTERSTITIAL) // nobody was asked whether to see one
            Offer.BuildUp(info);
        last.BuildUp(info);
        return info;
    }

    void SendLogOf(ChanceInfo info) => LogHelper.Log(CommonLogConstants.ChanceInfoEventName,
        info.classification, info.status, info.how, info.where, info.detailLocation, info.chanceTime, info.userCondition,
        info.holdingTime,
        LedgerwickStage.StageName, CustomContent ?? "NULL");
}
