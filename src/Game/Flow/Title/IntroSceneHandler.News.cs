using System.Collections;
using System.Globalization;
using Cellora.Net;
using Cellora.Quests;
using Cellora.Services;

namespace Cellora.Flow;

// What opens by itself a little later: gifts, a newer version, the news of the season.
partial class IntroSceneHandler
{
    const float UpdatePatience = 5;
    const int NewsTries = 10;
    const float NewsPause = 2;

    static SeasonEventManager Seasons => SeasonEventManager.Instance;

    static IEnumerator CoCheckMessage()
    {
        if (Director.PushMessages.Count == 0)
            yield return Wait.Until(static () => Director.PushMessages.Count > 0); // asking frame by frame lets nothing rest
        yield return CoShowPushMessage();
    }

    /// <summary>The latest first. Each stays in the list until its popup has closed.</summary>
    static IEnumerator CoShowPushMessage()
    {
        foreach (var message in Director.PushMessages.Where(IsGift).Reverse().ToArray())
        {
            while (PopupManager.IsChanging)
                yield return null;
            PopupManager.Queue("PushGiftPopup", message, _ => Director.PushMessages.Remove(message));
            yield return Wait.Until(() => !Director.PushMessages.Contains(message));
        }
    }

    static bool IsGift(ControlCenter.Msg? message) =>
        message is { title.Length: > 0, desc.Length: > 0, item.Length: > 0, amount.Length: > 0 }
        && (Director.GetOfferedPack(message.item) is not null
            || int.TryParse(message.amount, CultureInfo.InvariantCulture, out var amount) && amount > 0);

    static async Task StoreUpdateCheck()
    {
        if (await StoreUpdateChecker.IsNeedUpdateAsync(UpdatePatience))
            PopupManager.Queue("StoreUpdatePopup");
    }

    /// <summary>Valentine's news are about its serial offer: whoever has bought all of that is spared them.</summary>
    void TellSeasonNews()
    {
        if (TitleOffers.IsValentineSale && Director.GetNextSaleItem()?.Contains(TitleOffers.ValentineSerial) != true)
            return;
        Seasons.InitPopup();
        Run(CoEnsureSeasonNewsPopup());
    }

    static IEnumerator CoEnsureSeasonNewsPopup()
    {
        for (var i = 0; i < NewsTries; i++)
        {
            yield return Wait.Seconds(NewsPause);
            if (Seasons.CurrentEvent is { } season
                && Preferences.GetInt(SeasonEventManager.GetNewsPopupShownKey(season)) == Seasons.SeasonYear)
                yield break;
            Seasons.InitPopup();
        }
    }
}
