using static System.FormattableString;

namespace Cellora.Play;

/// <summary>What the logs call a level and the place where it is played. Those who read the logs rely on every letter.</summary>
static class StageNames
{
    public static string Stage(Data.Package package, int packageIndex, Data.Level level, bool isTimeAttack)
    {
        var author = string.IsNullOrEmpty(level.author) ? "unknown" : level.author;
        return isTimeAttack
            ? Invariant($"001_TIMEATTACK/000_FirstPack/{level.num}@{author}")
            : Invariant($"000_NORMAL/{packageIndex:D3}_{package.name}/{level.num + 1}@{author}");
    }

    public static string Mode(PlaySceneParameter run, bool isRotate)
    {
        var mode = !run.isDaily ? "NORMAL" : run.isTimeAttack ? "DAILY_TIMEATTACK" : "DAILY";
        return isRotate ? mode + "_ROT" : mode;
    }

    /// <summary>Where coins are said to be spent.</summary>
    /// <param name="text">The mode and the page's title, joined by an underscore.</param>
    public static string? Place(string text, Data.Package package, bool isBrain)
    {
        if (isBrain)
            return "daily_brain";
        if (text.Contains("Level -") || text.Contains("Hard Lv -"))
        {
            var kind = package.isRotateMode ? "rotate" : string.IsNullOrEmpty(package.iap) ? "basic" : "premium";
            return $"playscene_{kind}_{package.name.ToLowerInvariant()}";
        }
        if (!text.Contains("DAILY_"))
            return null;
        var rest = text.Replace("_Rotate", "");
        var name = rest.Contains("TIMEATTACK") ? "daily_timeattack" : rest.Contains("DAILY_ROT") ? "daily_rotate" : rest;
        return "playscene_" + name.ToLowerInvariant();
    }
}
