namespace Cellora.Analytics;

[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(ActionEventBase))]
sealed class ClearLevelEvent() : ActionEventBase(AEO_Events.CLEAR_LEVEL,
    1, 5, 10, 20, 23, 30, 40, 50, 60, 70, 75, 80, 90, 100, 150, 158, 200, 247, 300, 400, 500, 600, 700, 800, 900, 1000, 1500)
{
    public override string Description => "- AEO_Events.CLEAR_LEVEL: number of level clears";

    public override CallResponsibility Responsibility => CallResponsibility.STUDIO;

    /// <summary>New versions put thresholds in between, so the place of the last one sent is found again by its value.</summary>
    public override void Start()
    {
        var (lastSent, storedIndex) = (SendValue, SentIndex);
        var index = AllowedPostfixes.Count(threshold => threshold <= lastSent) - 1;
        if (index != storedIndex)
            SentIndex = index;
    }
}
