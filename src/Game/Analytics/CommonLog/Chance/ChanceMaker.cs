/*
 * Measures how long an offer is open and keeps how and where it was shown. ChanceInfoLogger starts
 * it on showing, ends it when the offer is taken or closed, and then has BuildUp copy the results.
 */
namespace Cellora.Analytics;

/// <summary>The stretch in which the offer stands open. Time out of sight doesn't count.</summary>
sealed class ChanceMaker() : ChanceInfoMaker(Classification.CHANCE)
{
    public override void StartProcess(IChanceInformative info)
    {
        if (info is not OpenIn open)
            return;
        clock.WorkOn();
        (chanceInfo.how, chanceInfo.where) = (open.How.ToLowerString(), open.Where);
    }

    public override void EndProcess(IChanceInformative info)
    {
        if (info is not EndOut)
            return;
        clock.Stop();
        chanceInfo.chanceTime = clock.CalcTime();
    }

    public override void BuildUp(ChanceInfo info)
    {
        base.BuildUp(info);
        (info.how, info.where, info.chanceTime) = (chanceInfo.how, chanceInfo.where, chanceInfo.chanceTime);
    }

    /// <summary>
    /// Pauses reach only the maker of the logger's current state, so they no longer restart this
    /// clock once the offer is taken in another form.
    /// </summary>
    public override void OnApplicationPause(bool isPaused)
    {
        if (isPaused)
            clock.Stop();
        else
            clock.WorkOn();
    }
}
