namespace Cellora.Quests;

/// <summary>One season, as the settings describe it. Its days are written "MMdd" and come round every year.</summary>
sealed class SeasonEventData
{
    /// <summary>Part of preference keys: never change it.</summary>
    public string Name = "";

    /// <summary>Swaps of a <see cref="PrefabHolder"/> name their season by it.</summary>
    public string GUID = "";

    /// <summary>The name of its <see cref="SeasonLook"/>.</summary>
    public string Look = "";
    public string StartTime = "";
    public string EndTime = "";

    /// <summary>Offers that follow the season end with its last day, even in a game that is still running.</summary>
    public bool HasPeriod;
    public bool EnableNewsPopup = true;

    /// <summary>Off leaves the theme alone.</summary>
    public bool EnableSeasonShop = true;
    public EventInfo Info = new();
    public List<EventSoundSetting> Sounds = [];

    /// <summary>Whether one of its two names holds the keyword, blanks and letter case aside.</summary>
    public bool Matches(string keyword) => keyword.Length > 0 && (Holds(Info.EventName, keyword) || Holds(Name, keyword));

    static bool Holds(string name, string keyword) =>
        name.Replace(" ", "").Contains(keyword.Replace(" ", ""), StringComparison.OrdinalIgnoreCase);

    // Two seasons have offers and pictures that the others don't know.
    internal bool IsSummer => Name == "Summer";

    internal bool IsValentine => Name == "Valentine";

    /// <summary>What players call it: "Christmas".</summary>
    internal string DisplayName => Info.EventName.Replace(" Season", "");
}
