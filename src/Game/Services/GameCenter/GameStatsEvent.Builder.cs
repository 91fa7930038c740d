/*
 * Gathers an event's properties behind one flag, isSound, which starts as the verdict on the
 * event's name and can only turn from true to false. Build reads that flag to give the event or
 * null.
 */
namespace Cellora.Services;

partial class GameStatsEvent
{
    /// <summary>Puts one event together. The first thing that breaks a limit is logged, and then there is no event.</summary>
    public sealed class Builder(string eventName)
    {
        readonly Dictionary<string, object> properties = [];
        bool isSound = IsValidName(eventName, MaxEventNameLength) || Refuse("Game Stats event builder initialization failed: "
            + $"Event name cannot be empty or exceed {MaxEventNameLength} characters.");

        /// <summary>Smaller whole numbers are stored as long too.</summary>
        public Builder AddProperty(string name, long value) => SetProperty(name, value);

        public Builder AddProperty(string name, double value) => SetProperty(name, value);

        public Builder AddProperty(string name, string? value) => SetProperty(name, value);

        public Builder AddProperty(string name, bool value) => SetProperty(name, value);

        /// <summary>
        /// The event's constructor copies the dictionary, so properties added afterwards don't
        /// reach an event already built.
        /// </summary>
        public GameStatsEvent? Build() => isSound ? new(eventName, properties) : null;

        Builder SetProperty(string name, object? value)
        {
            // The checks short-circuit: after one refusal, later properties are neither checked
            // nor stored.
            isSound = isSound && IsValidProperty(name, value) && HasRoomFor(name);
            if (isSound)
                properties[name] = value!;
            return this;
        }

        /// <summary>
        /// A repeated name replaces its value and needs no room: with 20 stored, a known name
        /// passes and a new one is refused.
        /// </summary>
        bool HasRoomFor(string name) => properties.Count < MaxPropertyCount || properties.ContainsKey(name)
            || Refuse($"A Game Stats event cannot contain more than {MaxPropertyCount} properties.");
    }
}
