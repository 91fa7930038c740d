namespace Cellora;

/// <summary>Developer traces that stand out on the console: a line of their own can announce each of them.</summary>
[Guarded(GuardFamily.Utility)]
static class ColoredDebug
{
    const string EnablePrefixKey = "ColoredDebug_EnablePrefix";
    const string PrefixKey = "ColoredDebug_Prefix";

    public static bool EnablePrefix
    {
        get => Preferences.GetInt(EnablePrefixKey) == 1;
        set => Preferences.Set(EnablePrefixKey, value ? 1 : 0);
    }

    public static string Prefix
    {
        get => Preferences.GetText(PrefixKey, new string('#', 21));
        set => Preferences.Set(PrefixKey, value);
    }

    public static void Log(object? message, DebugColor color = DebugColor.Cyan) => Log(message, GetHtmlColorCode(color));

    /// <summary>The colour only tells readers of the code what kind of trace it is: the console has none.</summary>
    public static void Log(object? message, string htmlColorCode)
    {
        if (EnablePrefix)
            Engine.Log.Info(Prefix);
        Engine.Log.Info($"{message}");
    }

    /// <summary>Six hexadecimal digits, for texts with colour tags.</summary>
    public static string GetHtmlColorCode(DebugColor color) => color switch
    {
        DebugColor.Cyan => "00FFFF",
        DebugColor.Lime => "00FF22",
        DebugColor.Yellow => "FFFF00",
        DebugColor.White => "FFFFFF",
        DebugColor.Orange => "FAD656",
        DebugColor.Purple => "C99BFF",
        DebugColor.Red => "D77265",
        _ => throw new ArgumentOutOfRangeException(nameof(color), color, "not a trace colour"),
    };
}
