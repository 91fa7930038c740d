namespace Cellora.Data;

/// <summary>The player's settings.</summary>
sealed class Options : ContextHolder<Options.Record>
{
    public sealed class Record
    {
        /// <summary>Version of the game at the last start.</summary>
        public string currentVersion = "1.0.0";
        public bool bgm = true;
        public bool sfx = true;
        public bool notice = true;
        public bool conserveBattery;

        /// <summary>The level last started, for the quick-play button.</summary>
        public string quickPackageName = "";
        public int quickLevelIndex = -1;
    }
}
