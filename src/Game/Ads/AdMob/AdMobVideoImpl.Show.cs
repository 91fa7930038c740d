/*
 * Plays the loaded video and turns the network's events into one result for the caller. Show
 * stores the callbacks and starts the slot; the events then note when reward, payment and close
 * came. A close, a failure, a quit or the safe resolver leads to Finish, and if slot.EndShow
 * agrees, AnswerAndReload answers the caller and asks for the next video. These steps share the
 * three times, which are cleared as a show starts.
 */
using System.Globalization;
using Cellora.Analytics;

namespace Cellora.Ads;

// Networks report reward, payment and close in any order. So the result is decided a moment after the close.
partial class AdMobVideoImpl
{
    const float LateRewardSeconds = 0.5f;

    // Seconds after the show began; none while the event hasn't come.
    float? onAdRewardedTime;
    float? onAdClosedTime;
    float? onAdPaidTime;

    /// <summary>A video that was paid for counts as watched, too.</summary>
    bool IsCompleteShow => onAdRewardedTime != null || onAdPaidTime != null;

    public override bool Show(string zone, Action? onShown, Action<Result>? onClosed)
    {
        Log("Video.Show");
        slot.ReportChance(zone);
        Log($"name = {networkInConfig}, networkAdapterName : {GetNetworkAdapterName()}");
        // A refusal leaves before any callback is stored, so onClosed stays uncalled and false
        // tells the caller so.
        if (AdManager.IsProhibited)
            return false;

        AdmanagerCallback.OnAdShown = onShown ?? AdmanagerCallback.OnAdShown;
        AdmanagerCallback.OnRewarded = onClosed ?? AdmanagerCallback.OnRewarded;
        // If no close is reported, the resolver ends the show: an opened ad counts as watched, one
        // that never opened as failed.
        RegisterClosedCallbackSafeResolver(
            made => Finish(slot.HasOpened ? made : Result.SHOW_FAILED), Result.COMPLETE_SHOW, AdMobSlot.CloseDelay);
        Assertion.Check(slot.Ad != null, $"{TAG}] Show() : admob is null{status}");
        Assertion.Check(slot.CanShow, $"{TAG}] Show() : admob is not loaded");
        if (slot.CanShow)
            ShowAdMobVideo(zone);
        else
            TaskManager.DoNextFrame(() => AnswerAndReload(Result.SHOW_FAILED));
        // True even without a showable ad, since that failure is answered in the next frame, after
        // this call has returned.
        return true;
    }

    public void OnAdFullScreenContentOpened() => Frames.Post(() =>
    {
        Log("OnAdFullScreenContentOpened");
        if (!slot.ReportOpened())
            return;
        Platform.SetRecoverPoint("rewardvideoads");
        AdmanagerCallback.OnAdShown?.Invoke();
    });

    public void OnAdClicked() => Frames.Post(() => Log("OnAdClicked"));

    public void OnAdFullScreenContentClosed() => Frames.Post(() => DecideAfterClose().Forget());

    public void OnAdFullScreenContentFailed(AdError? error) => Frames.Post(() =>
    {
        if (error != null)
            R7NLogger.Log($"[Promotion] OnAdFullScreenContentFailed with error: {error}");
        Log("OnAdFullScreenContentFailed");
        Finish(Result.SHOW_FAILED);
    });

    /// <summary>
    /// Note keeps only the first payment's time, while the count and the revenue grow with each
    /// call.
    /// </summary>
    public void OnAdPaid(AdValue? adValue) => Frames.Post(() =>
    {
        Note(ref onAdPaidTime);
        var revenue = slot.ReportPaid(adValue);
        AnalyticsHelper.SetUserProperty("iaa_reward_imp", (++Platform.IAARewardImp).ToString(CultureInfo.InvariantCulture));
        AnalyticsHelper.SetUserProperty(
            "iaa_reward_revenue", (Platform.IAARewardRevenue += revenue).ToString(CultureInfo.InvariantCulture));
    });

    public void OnAdImpressionRecorded() => Log(
        $"OnAdImpressionRecorded :: networkAdapterName = {GetNetworkAdapterName()} | " +
        $"responseId = {slot.ResponseData.ResponseId} | adSourceId = {slot.ResponseData.AdSourceId}");

    /// <summary>
    /// The old times must go before slot.Show, or a reward from the last show would count for this
    /// one.
    /// </summary>
    void ShowAdMobVideo(string zone)
    {
        status = Status.Show;
        (onAdRewardedTime, onAdClosedTime, onAdPaidTime) = (null, null, null);
        AdManager.Instance?.VideoAdShown = true;
        slot.Show(zone, OnAdRewarded);
        Sounds.Paused = true;
    }

    void OnAdRewarded()
    {
        Log("OnAdRewarded");
        Note(ref onAdRewardedTime);
    }

    /// <summary>
    /// The result is chosen only after the wait. With a close at 30.0 s and a reward at 30.3 s, the
    /// decision at about 30.5 s is COMPLETE_SHOW; without reward or payment by then it is
    /// USER_CANCELED.
    /// </summary>
    async Task DecideAfterClose()
    {
        Log("AdMobVideoImpl] OnAdFullScreenContentClosed");
        // A second close must not start a second wait.
        if (!slot.IsShowOpen || onAdClosedTime != null)
            return;
        Note(ref onAdClosedTime);
        await Frames.DelayUnscaled(LateRewardSeconds);
        Finish(IsCompleteShow ? Result.COMPLETE_SHOW : Result.USER_CANCELED);
    }

    /// <summary>A player who closes the game at a video's end has earned the reward all the same.</summary>
    void DecideBeforeTheEnd()
    {
        if (IsCompleteShow)
            Finish(Result.COMPLETE_SHOW);
    }

    /// <summary>
    /// Every show ends here, also one whose close was lost: the sound comes back and the next video is fetched.
    /// </summary>
    void Finish(Result result)
    {
        if (slot.EndShow(result == Result.COMPLETE_SHOW))
            AnswerAndReload(result);
    }

    /// <summary>
    /// The callback is taken out before it is called, so one show can't answer it twice. Destroy
    /// comes before LoadNext, which loads only into an empty slot.
    /// </summary>
    void AnswerAndReload(Result result)
    {
        var answer = AdmanagerCallback.OnRewarded;
        AdmanagerCallback.OnRewarded = null;
        Destroy();
        Platform.SafeCallback(answer, result);
        LoadNext();
    }

    /// <summary>
    /// The first report wins; a repeated one changes no time and logs nothing.
    /// </summary>
    void Note(ref float? time)
    {
        if (time != null)
            return;
        time = slot.SecondsSinceShow;
        LogVideoEventSequence();
    }

    /// <summary>
    /// Sent once all three times are known, whichever comes last. Close 30.2 and reward 30.0 give
    /// REWARDED_BEFORE_CLOSED with "30.200" and "30.000"; equal times count as AFTER.
    /// </summary>
    void LogVideoEventSequence()
    {
        if ((onAdClosedTime, onAdRewardedTime, onAdPaidTime) is not ({ } closed, { } rewarded, { } paid))
            return;
        AnalyticsHelper.LogEvent(
            "ad_callback_timing", ANALYTICS_TYPE.SKERRY, rewarded < closed ? "REWARDED_BEFORE_CLOSED" : "REWARDED_AFTER_CLOSED",
            Text(closed), Text(rewarded), Text(paid));

        static string Text(float seconds) => seconds.ToString("F3", CultureInfo.InvariantCulture);
    }
}
