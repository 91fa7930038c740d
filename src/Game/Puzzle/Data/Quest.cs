namespace Cellora.Data;

/// <summary>A task with a reward.</summary>
sealed partial class Quest : ContextHolder<Quest.Record>
{
    public int num;
    public string title = null!;
    public string desc = null!;
    public string? completemessage;

    /// <summary>What counts: "clear", "packageclear", "fivestar" or "move".</summary>
    public string successmethod = null!;

    /// <summary>Package names or counts, separated by commas.</summary>
    public string cleartarget = null!;
    public string reward = null!;
    public int rewardCount;

    /// <summary>Where the "go" button leads: "Scene", a page and perhaps a package, or "Popup" and its name.</summary>
    public string? action;

    /// <summary>The content update that brings the quest; -1 lists it always.</summary>
    public int updateNumber = -1;

    public sealed class Record
    {
        public bool isClear;

        /// <summary>The reward was taken. Misspelt in every stored record.</summary>
        public bool isRecive;
        public bool isClearAnimation;
        public bool isNew = true;
    }
}
