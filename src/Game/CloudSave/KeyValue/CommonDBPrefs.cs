using Cellora.Account;
using static Cellora.CloudSave.CommonDBBackend;

namespace Cellora.CloudSave;

/// <summary>
/// The device's copy of the account's named values, one for each environment. Only <see cref="Save"/> stores and sends.
/// </summary>
[Guarded(GuardFamily.Platform)]
static class CommonDBPrefs
{
    static R7QXEnvironment environment;
    static CommonDBData? dataSet;

    static CommonDBPrefs() =>
        App.Resetting += () => (environment, dataSet, OnReplaceData, OnSave, IsReady) = (default, null, null, null, false);

    public static event Action? OnReplaceData;

    /// <summary>With the entries that were set since the save before, even if there are none.</summary>
    public static event Action<UpdateRequest>? OnSave;

    /// <summary>The first exchange with the server has ended, well or badly.</summary>
    public static bool IsReady { get; private set; }

    public static CommonDBData DataSet
    {
        get
        {
            if (dataSet is null)
                Init(ConfigManager.TargetEnvironment);
            return dataSet!;
        }
    }

    static string SaveKey => $"CommonDBPrefs_{EnvironmentsString.From(environment)}";

    /// <summary>Goes on with what is stored; changes that were not saved are gone. An unreadable record begins anew.</summary>
    public static void Init(R7QXEnvironment environment)
    {
        (CommonDBPrefs.environment, dataSet) = (environment, new());
        var text = Preferences.GetText(SaveKey);
        if (text != "" && JsonValidator.Validate(text) && R7QXJsonConverter.Deserialize<CommonDBData>(text) is { } stored)
            dataSet = CommonDBData.Create(stored.intData, stored.floatData, stored.stringData);
    }

    public static void Save()
    {
        var text = R7QXJsonConverter.Serialize(DataSet); // first: it may be what settles the environment
        Saved.Set(SaveKey, text!);
        var changes = DataSet.GetUpdateRequestFromDirty();
        ClearDirty();
        OnSave.Raise(changes);
    }

    public static bool HasKey(string key) => DataSet.HasKey(key);

    public static int GetInt(string key, int defaultValue = 0) => DataSet.GetInt(key, defaultValue);

    public static float GetFloat(string key, float defaultValue = 0) => DataSet.GetFloat(key, defaultValue);

    public static string GetString(string key, string defaultValue = "") => DataSet.GetString(key, defaultValue);

    public static void SetInt(string key, int newValue) => DataSet.SetInt(key, newValue);

    public static void SetFloat(string key, float newValue) => DataSet.SetFloat(key, newValue);

    public static void SetString(string key, string newValue) => DataSet.SetString(key, newValue);

    public static void SetReady() => IsReady = true;

    public static void ClearDirty() => DataSet.ClearDirty();

    public static void RestoreDirty(UpdateRequest request) => DataSet.RestoreDirty(request);

    public static ReplaceRequest ToReplaceRequest() => new(DataSet.intData, DataSet.floatData, DataSet.stringData);

    public static void ReplaceDataSet(Common common)
    {
        DataSet.Replace(common);
        OnReplaceData.Raise();
    }

    public static void ReplaceDataSet(CommonDBData data)
    {
        dataSet = data;
        OnReplaceData.Raise();
    }
}
