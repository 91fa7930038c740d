using System.Text.Json;
using Cellora.Services;

namespace Cellora.Flow;

/// <summary>A list of gifts in the preferences: those that are on their way from the inbox to the wallet.</summary>
sealed class PendingItems
{
    /// <summary>The server was asked to hand these over, and it is not known yet whether it has.</summary>
    public const string ReceiveKey = "FROSTKIN_PENDING_RECEIVE_ITEMS";

    /// <summary>It has handed these over. Those before the stored index are in the wallet.</summary>
    public const string GainKey = "FROSTKIN_PENDING_GAIN_ITEMS";
    public const string GainIndexKey = "FROSTKIN_PENDING_GAIN_INDEX";

    public ItemInfo[]? items;

    /// <summary>Saves nothing: the caller knows what has to reach the disk together with it.</summary>
    public static void Set(string key, ItemInfo[]? items)
    {
        if (items is { Length: > 0 })
            Preferences.Set(key, Json.Write(new PendingItems { items = items }));
        else
            Preferences.Delete(key);
    }

    /// <summary>Nothing without a list. One that can't be read is put aside, or it would hold up all later gifts.</summary>
    public static ItemInfo[]? Get(string key)
    {
        if (Preferences.GetText(key, null) is not { } text)
            return null;
        try
        {
            return Json.Read<PendingItems>(text)?.items ?? [];
        }
        catch (JsonException broken)
        {
            Debugger.Warning($"The list {key} is broken; its text is kept as {key}.broken: {broken.Message}");
            Preferences.Set($"{key}.broken", text);
            Preferences.Delete(key);
            return null;
        }
    }
}
