/*
 * Checks that JxSoundHelper.Vibrate passes requests on to Vibration.Instance only while
 * EnableHaptic is on.
 */
namespace Cellora.Game.Tests;

public sealed class VibrationTests : GameTest
{
    [Fact]
    public void The_device_vibrates_only_for_players_who_want_it()
    {
        var phone = new ScriptedVibration();
        // Comes before the scripted device is in place, so the 10 is not recorded; the 30 falls to
        // the switch, and only 20 remains.
        JxSoundHelper.Vibrate(10, Vibration.IOSVibrationType.Light);
        Vibration.Instance = phone;
        JxSoundHelper.Vibrate(20, Vibration.IOSVibrationType.Light);
        JxSoundHelper.EnableHaptic = false;
        JxSoundHelper.Vibrate(30, Vibration.IOSVibrationType.Light);
        Assert.Equal([20], phone.Times);
    }

    sealed class ScriptedVibration : Vibration
    {
        /// <summary>
        /// Keeps the Android milliseconds alone, which tell the three calls apart.
        /// </summary>
        public List<long> Times { get; } = [];

        public override bool IsHapticSupported => true;

        public override void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType) => Times.Add(androidMillisecs);
    }
}
