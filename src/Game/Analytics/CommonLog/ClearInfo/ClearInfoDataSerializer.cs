using System.Text.Json;

namespace Cellora.Analytics;

/// <summary>Keeps the record of an open level through a pause, from which the game may never come back.</summary>
[Guarded(GuardFamily.Utility)]
static class ClearInfoDataSerializer
{
    const string SaveKey = "ClearInfoLogger_SaveKey";
    const string SaveStartLogKey = "ClearInfoMaker_SaveStartLogKey";
    const string SaveEndLogKey = "ClearInfoMaker_SaveEndLogKey";

    static readonly PreferenceRecorder recorder = new();

    public static bool HasSavedLog() => recorder.HasKey(SaveKey);

    public static void SaveLog(ClearInfoData clearInfoData) =>
        Store(clearInfoData.Main, clearInfoData.OnStart, clearInfoData.OnFinish);

    public static void RemoveSavedLog() => Store(null, null, null);

    /// <summary>None also when a part of it can't be read.</summary>
    public static ClearInfoData? LoadSavedLog()
    {
        try
        {
            return Read<ClearInfoDataMain>(SaveKey, "mainString") is not { } main ? null : new()
            {
                Main = main,
                OnStart = Read<ClearInfoDataOnStart>(SaveStartLogKey, "startString"),
                OnFinish = Read<ClearInfoDataOnFinish>(SaveEndLogKey, "endString"),
            };
        }
        catch (JsonException)
        {
            return null;
        }
    }

    [NonTryCatchable]
    static T? Read<T>(string key, string label) where T : class
    {
        if (!recorder.HasKey(key))
            return null;
        var text = recorder.Get(key, "")!;
        Debugger.Verbose($"LoadSavedLog: {label}: {text}");
        return Json.Read<T>(text);
    }

    /// <summary>A part that is missing is deleted, or that of an earlier level would be taken for it.</summary>
    static void Store(ClearInfoDataMain? main, ClearInfoDataOnStart? start, ClearInfoDataOnFinish? end)
    {
        foreach (var (key, part) in new (string, object?)[] { (SaveStartLogKey, start), (SaveEndLogKey, end), (SaveKey, main) })
        {
            if (part == null)
                recorder.DeleteKey(key);
            else
                recorder.Set(key, Json.Write(part));
        }
        recorder.SaveAll();
    }
}
