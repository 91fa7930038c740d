namespace Cellora.Quests;

/// <summary>The kinds of quests, as the catalogue names them.</summary>
static class QuestMethod
{
    // Done once; they have no target.
    public const string Tutorial = "tutorial";
    public const string TouchQuest = "touchquest";
    public const string Leaderboard = "leaderboardorachievement";
    public const string SigninPlatform = "signinplatform";
    public const string SigninFacebook = "signinfacebook";
    public const string FiveStar = "fivestar";
    public const string FirstRotate = "firstrotate";
    public const string FirstDaily = "firstdaily";

    /// <summary>The target is "hint" or "adfree".</summary>
    public const string Purchase = "purchase";

    // The target is a count.
    public const string Quest = "quest";
    public const string Crown = "crown";
    public const string Move = "move";
    public const string DailyClear = "daliyclear";

    /// <summary>The target is a package, a number of levels and the seconds for each.</summary>
    public const string Time = "time";

    /// <summary>The target is a package, a level and the most moves.</summary>
    public const string Turn = "turn";

    /// <summary>The target is a package and a level.</summary>
    public const string Clear = "clear";

    /// <summary>The target is a package.</summary>
    public const string PackageClear = "packageclear";
}
