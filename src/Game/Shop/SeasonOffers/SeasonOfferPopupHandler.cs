using System.Collections;
using Cellora.Flow;
using Cellora.Quests;

namespace Cellora.Shop;

/// <summary>An offer in the colours of the running season, which it keeps when the theme is off.</summary>
[Guarded]
abstract class SeasonOfferPopupHandler : OfferPopupHandler
{
    protected static SeasonEventManager Seasons => SeasonEventManager.Instance;

    /// <summary>A season whose days ran out during this game has no time left, unless a tester has forced it.</summary>
    static DateTime EndTime => Director.GetEndPeriod switch
    {
        var end when Director.IsEventPeriod => end,
        var end when Seasons.IsRuntimeCheatActive => end > SeasonEventManager.Now ? end : end.AddYears(1),
        _ => SeasonEventManager.Now,
    };

    protected override void OnCreated()
    {
        base.OnCreated();
        frame.CloseButton.Sound = buy.Sound = Seasons.CommonBtnClickName;
    }

    public override void OnWillEnter(object? param)
    {
        (window.Ground, window.Motif) = (ISeason.Running.Top, ISeason.Running.Motif);
        (frame.Title, timerBg.Active) = ($"{Seasons.CurrentEvent?.DisplayName ?? "Season"} pack", false);
    }

    public override void OnWillLeave() => StopRoutines();

    /// <summary>The popup closes when the season's time is up.</summary>
    protected void StartCountdown()
    {
        timerBg.Active = true;
        Run(CoTimer(EndTime));
    }

    /// <summary>After a purchase: whatever shows the season's offers follows.</summary>
    protected static void ApplySeason()
    {
        if (Seasons.IsEventSeason)
            Seasons.ApplyEvent();
    }

    protected void CloseAfterCoins(Element pile) => coinUI.CoinAnimation(pile.WorldPosition, () =>
    {
        Close();
        ApplySeason();
    });

    /// <summary>Otherwise the popup goes: it has stayed open beyond the offer's last day.</summary>
    protected bool IsStillOnSale(StepIAPSetting? offer)
    {
        if (Seasons.IsOnSale(offer))
            return true;
        CloseAsEnded();
        return false;
    }

    IEnumerator CoTimer(DateTime endTime)
    {
        while (endTime - SeasonEventManager.Now is { Ticks: > 0 } left)
        {
            ShowTimeLeft(left);
            yield return Wait.Seconds(1);
        }
        ShowTimeLeft(TimeSpan.Zero);
        CloseAsEnded();
    }

    void ShowTimeLeft(TimeSpan left) =>
        timer.Text = FormattableString.Invariant($"{left.Days} Days  {left.Hours:D2} : {left.Minutes:D2} : {left.Seconds:D2}");
}
