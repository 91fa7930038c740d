namespace Cellora.Consent;

/// <summary>Where the stores' and the systems' answers meet the check that waits for them.</summary>
static class PlatformSignal
{
    /// <summary>The system's latest word on the player's age. It may be written on any thread.</summary>
    public static class Model
    {
        public const int NoAge = -1;

        /// <summary>Written last: whoever sees it set also sees the answer.</summary>
        static volatile bool isDecided;

        static Model() => App.Resetting += () =>
        {
            (isDecided, IsSupervised, OnSupervisedStateChanged) = (false, false, null);
            Describe();
        };

        /// <summary>Raised for the first answer, and for each later one that says the opposite.</summary>
        public static event Action<bool>? OnSupervisedStateChanged;

        public static bool IsAgeCheckCompleted => isDecided;
        public static bool IsSupervised { get; private set; }
        public static int AgeLower { get; private set; } = NoAge;
        public static int AgeUpper { get; private set; } = NoAge;
        public static AgeSignalUnknownReason? UnknownReason { get; private set; }
        public static string? ErrorMessage { get; private set; }
        public static SignificantChangeStatus SignificantChange { get; private set; }

        public static void Verified()
        {
            Describe();
            Decide(false);
        }

        public static void Supervised(int ageLower, int ageUpper, SignificantChangeStatus significantChange)
        {
            Describe(ageLower, ageUpper, significantChange);
            Decide(true);
        }

        public static void Unknown(AgeSignalUnknownReason reason)
        {
            Describe(reason: reason);
            Decide(false);
        }

        public static void Error(string message)
        {
            Describe(error: message);
            Decide(false);
        }

        static void Describe(int lower = NoAge, int upper = NoAge, SignificantChangeStatus change = SignificantChangeStatus.Ok,
            AgeSignalUnknownReason? reason = null, string? error = null) =>
            (AgeLower, AgeUpper, SignificantChange, UnknownReason, ErrorMessage) = (lower, upper, change, reason, error);

        static void Decide(bool supervised)
        {
            if (isDecided && supervised == IsSupervised)
                return;
            IsSupervised = supervised;
            isDecided = true;
            Attempt.Tell(OnSupervisedStateChanged, supervised, "Decide failed: ");
        }
    }
}
