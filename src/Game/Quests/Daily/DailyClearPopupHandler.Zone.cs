namespace Cellora.Quests;

partial class DailyClearPopupHandler
{
    /// <summary>What the gift is for.</summary>
    public enum Zone
    {
        NORMAL,
        TIMEATTACK_1,
        TIMEATTACK_2,
        TIMEATTACK_3,

        /// <summary>Every twentieth level of a package.</summary>
        CLEAR_20TIMES,

        /// <summary>A video for free coins.</summary>
        STORE_REWARD,
        WATCH_ADS,

        /// <summary>A time attack that ended with fewer than two puzzles solved; the next are for two and for three.</summary>
        TIMEATTACK_4,
        TIMEATTACK_5,
        TIMEATTACK_6,
        DAILY_PUZZLE,
        BRAIN_PUZZLE,
    }
}
