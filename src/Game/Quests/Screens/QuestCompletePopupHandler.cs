using System.Collections;
using Cellora.CloudSave;
using Cellora.Shop;

namespace Cellora.Quests;

/// <summary>
/// Hands out the reward of one quest or of all that wait, doubled after a video. Its parameter is <see cref="One"/> and the
/// quest, or <see cref="All"/> and their rows. However it is closed, the player has been paid.
/// </summary>
[Guarded]
sealed partial class QuestCompletePopupHandler : PopupHandler
{
    public const string One = "self";
    public const string All = "all";

    QuestReward? reward;
    bool isGainSingle;
    CoinUIControl? coinUi;

    /// <summary>The reward was accepted: later presses and later videos count for nothing.</summary>
    bool onActionGainReward;

    public override void OnWillEnter(object? param)
    {
        (reward, message1.Text, isGainSingle) = (object[])param! switch
        {
            [One, Data.Quest quest] => (new([quest], Writer(1)), $"Completed the \"{quest.title}\" Quest", true),
            [All, QuestCompleteWidgetHandler[] rows] => (new QuestReward(rows.Select(static row => row.Quest), Writer(2)),
                FormattableString.Invariant($"{rows.Length} {(rows.Length == 1 ? "quest" : "quests")} completed"), false),
            _ => throw new ArgumentException($"The parameter is \"{One}\" and a quest, or \"{All}\" and their rows."),
        };
        onActionGainReward = false;
        btnVideo.Active = reward.Coins > 0;
        coinUi ??= CoinBars.CreatePopupCoinUI(frame);
        coinUi?.DeActiveBtn();
        Run(ClearPopupAnimation(reward.Coins));
    }

    public override void OnEscape() => Close();

    public override void OnWillLeave()
    {
        Accept(twice: false);
        gift.Leave();
        ImprintaHelper.UploadClientData(SnapshotKeys.Quests);
    }

    void OnClickOk() => GainReward(twice: false);

    void OnClickWatchAds()
    {
        var zone = isGainSingle ? "QuestDoubleButton" : "QuestrewardDoubleButton";
        if (!onActionGainReward)
            RewardAd.ShowVideoAdsLite(zone, () => GainReward(twice: true));
    }

    void GainReward(bool twice)
    {
        if (onActionGainReward)
            return;
        coinUi?.AwaitsCoins = true;
        Run(ShowGain(Accept(twice), twice));
    }

    /// <summary>The coins are in the wallet from here on; their flight is only a picture.</summary>
    int Accept(bool twice)
    {
        onActionGainReward = true;
        return reward?.Take(twice) ?? 0;
    }

    IEnumerator ClearPopupAnimation(int coins)
    {
        CustomJxSoundHelper.Play("se_questreward");
        ShowAmount(coins);
        message3.Scale = 0;
        yield return Run(gift.Open());
        yield return Wait.Seconds(0.2f);
        message3.Popup(LessMotion.Shorten(0.3f));
    }

    IEnumerator ShowGain(int coins, bool twice)
    {
        (btnOk.Interactable, btnVideo.Interactable, message3.Scale) = (false, false, 1);
        if (twice)
        {
            yield return Wait.Seconds(0.2f);
            Tween.Number(coins / 2f, coins, 0.3f, count => ShowAmount((int)MathF.Round(count))).Key(message3);
        }
        if (coins > 0 && coinUi?.CoCoinAnimation(gift.WorldPosition) is { } flight)
            yield return Wait.Until(() => flight.IsCompleted);
        yield return Wait.Seconds(1);
        Close();
    }

    void ShowAmount(int coins) => message3.Text = FormattableString.Invariant($"{coins} Coins");

    static string Writer(int step) => FormattableString.Invariant($"QuestCompletePopupHandler.OnEnterPopup{step}");
}
