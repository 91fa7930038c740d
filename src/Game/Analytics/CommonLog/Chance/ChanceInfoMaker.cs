namespace Cellora.Analytics;

/// <summary>
/// Times one stretch on the way of an offer, and fills in its share of the report. Steps of other kinds pass it by.
/// </summary>
abstract class ChanceInfoMaker(Classification type)
{
    public const string Success = "success";

    protected readonly ChanceInfo chanceInfo = new() { classification = type.ToLowerString(), status = "fail" };
    protected readonly ChanceClock clock = new();

    public Classification Type => type;

    public abstract void StartProcess(IChanceInformative info);

    public abstract void EndProcess(IChanceInformative info);

    public virtual void BuildUp(ChanceInfo info) =>
        (info.classification, info.status) = (chanceInfo.classification, chanceInfo.status);

    public virtual void OnApplicationPause(bool isPaused) { }
}
