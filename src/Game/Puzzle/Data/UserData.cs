namespace Cellora.Data;

/// <summary>The player's totals and the modes that are still locked.</summary>
sealed class UserData : ContextHolder<UserData.Record>
{
    public sealed class Record
    {
        public int allMoveCount;
        public bool isRotateLocked = true;
        public bool isFirstOpenedRotate = true;
        public int dailyClearCount;

        /// <summary>False once the game was updated; entries of an update are marked as new only then.</summary>
        public bool isFirstVersion = true;
        public bool isDailyLocked = true;
        public int multiPlayWinCount;
        public int multiPlayLoseCount;
    }
}
