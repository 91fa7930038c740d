using System.Reflection;

namespace Cellora.Tools;

/// <summary>Knows the cheats of the screens that are shown.</summary>
sealed class CheatManager : Singleton<CheatManager>
{
    /// <summary>Searched when the panel first asks: players never open it, and would pay at each change of page.</summary>
    readonly Dictionary<object, Lazy<List<CheatInfo>>> cheatInfos = new(ReferenceEqualityComparer.Instance);

    public void AddCheatButtons(object caller) => cheatInfos.TryAdd(caller, new(() => CheatsOf(caller)));

    public void RemoveCheatButtons(object caller) => cheatInfos.Remove(caller);

    public List<CheatInfo> GetCheatInfos() => [.. cheatInfos.Values.SelectMany(static infos => infos.Value)];

    static List<CheatInfo> CheatsOf(object caller)
    {
        List<CheatInfo> cheats = [];
        foreach (var method in caller.GetType().GetMethods())
        {
            if (method.GetCustomAttribute<CheatAttribute>() is not { } attribute)
                continue;
            Log.Info("attribute: " + attribute.ButtonName);
            cheats.Add(new(caller, method, attribute));
        }
        return cheats;
    }
}
