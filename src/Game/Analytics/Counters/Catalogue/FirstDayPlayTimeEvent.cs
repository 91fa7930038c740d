/*
 * Turns the play time into steps from 1 to 63, checked each second until CheckPlayTime returns
 * false.
 */
namespace Cellora.Analytics;

/// <summary>Counts the <see cref="ConversionValue"/>.</summary>
[Guarded(GuardFamily.Platform)]
[SendInterface(typeof(ActionEventBase))]
sealed class FirstDayPlayTimeEvent() : ActionEventBase(AEO_Events.FIRSTDAY_PLAY_TIME, Steps(ConversionValue.Highest))
{
    readonly PlayTime playTime = new(ConversionValue.PlayTimeKey);

    public override ActionEventType Type => ActionEventType.INST;

    /// <summary>
    /// Each value is a threshold already, so the bare key is not sent as well.
    /// </summary>
    public override bool UseSendWithOnChangeValue => false;

    public override void Start()
    {
        playTime.Start();
        Heartbeat.While(CheckPlayTime, seconds: 1).Forget();
    }

    /// <summary>
    /// Value is the last step reached, so a new run goes on from there.
    /// </summary>
    bool CheckPlayTime() => ConversionValue.CheckPlayTime(Value, playTime.GetTotalSeconds(), SetValue);
}
