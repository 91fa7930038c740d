namespace Cellora.Analytics;

/// <summary>
/// The stretch from taking an offer to its outcome. Pauses count: a video or a store puts the game out of sight.
/// </summary>
abstract class TakenChanceMaker(Classification type) : ChanceInfoMaker(type)
{
    protected virtual bool TellsLocation => true;

    protected virtual bool TellsCondition => false;

    public override void StartProcess(IChanceInformative info)
    {
        if (info is not StartIn start)
            return;
        clock.WorkOn();
        chanceInfo.detailLocation = start.DetailLocation;
    }

    public override void EndProcess(IChanceInformative info)
    {
        if (info is not EndOut end)
            return;
        clock.Stop();
        (chanceInfo.holdingTime, chanceInfo.userCondition) = (clock.CalcTime(), end.UserCondition);
        if (end.UserCondition == Success)
            chanceInfo.status = Success;
    }

    public override void BuildUp(ChanceInfo info)
    {
        base.BuildUp(info);
        info.holdingTime = chanceInfo.holdingTime;
        if (TellsLocation)
            info.detailLocation = chanceInfo.detailLocation;
        if (TellsCondition)
            info.userCondition = chanceInfo.userCondition;
    }
}
