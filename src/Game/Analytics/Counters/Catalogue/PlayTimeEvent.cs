namespace Cellora.Analytics;

/// <summary>Counts the minutes of all sessions, ten at a time.</summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(ActionEventBase))]
sealed class PlayTimeEvent() : ActionEventBase(AEO_Events.PLAY_TIME, Steps(10, MinutesAtOnce))
{
    const int MinutesAtOnce = 10;

    readonly PlayTime playTime = new(AEO_Events.PLAY_TIME + "_Accumultated"); // players have it stored in this spelling

    public override void Start()
    {
        playTime.Start();
        Heartbeat.Forever(UpdateValue, seconds: 1).Forget();
    }

    void UpdateValue() => SetValue((int)(playTime.GetTotalSeconds() / (MinutesAtOnce * 60)) * MinutesAtOnce);
}
