namespace Cellora;

/// <summary>The device's vibrator.</summary>
abstract class Vibration
{
    static Vibration() => App.Resetting += () => Instance = new NoVibration();

    /// <summary>A device that can vibrate puts its own here at the start.</summary>
    public static Vibration Instance { get; set; } = new NoVibration();

    public abstract bool IsHapticSupported { get; }

    /// <param name="androidMillisecs">How long, where a length can be set.</param>
    /// <param name="iosVibrationType">How strongly, where the length is fixed.</param>
    public abstract void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType);

    public enum IOSVibrationType { None = -1, Light, Medium, Heavy }

    /// <summary>A computer stays on its desk.</summary>
    sealed class NoVibration : Vibration
    {
        public override bool IsHapticSupported => false;

        public override void Vibrate(long androidMillisecs, IOSVibrationType iosVibrationType) { }
    }
}
