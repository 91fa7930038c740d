using System.Reflection;

namespace Cellora.Tools;

/// <summary>Knows the cheats of the screens that are shown.</summary>
sealed class CheatManager : Singleton<CheatManager>
{
    readonly Dictionary<object, List<CheatInfo>> cheatInfos = new(ReferenceEqualityComparer.Instance);

    public void AddCheatButtons(object caller)
    {
        if (!cheatInfos.TryAdd(caller, []))
            return;
        foreach (var method in caller.GetType().GetMethods())
        {
            if (method.GetCustomAttribute<CheatAttribute>() is not { } attribute)
                continue;
            Log.Info("attribute: " + attribute.ButtonName);
            cheatInfos[caller].Add(new(caller, method, attribute));
        }
    }

    public void RemoveCheatButtons(object caller) => cheatInfos.Remove(caller);

    public List<CheatInfo> GetCheatInfos() => [.. cheatInfos.Values.SelectMany(static infos => infos)];
}
