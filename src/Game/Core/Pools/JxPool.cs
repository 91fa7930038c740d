/*
 * Passes each call straight on to Pool, so both names work on the same copies.
 */
namespace Cellora;

/// <summary>The name that the first screens know <see cref="Pool"/> by.</summary>
static class JxPool
{
    public static bool Contains(string itemName) => Pool.Contains(itemName);

    public static void WarmUpItem(string itemName, int count) => Pool.WarmUpItem(itemName, count);

    public static SceneObject GetItem(string itemName, SceneObject? parent = null) => Pool.GetItem(itemName, parent);

    public static T? GetItem<T>(string itemName, SceneObject? parent = null) where T : class => Pool.GetItem<T>(itemName, parent);

    public static List<SceneObject> GetUsingItems(string? itemName = null) => Pool.GetUsingItems(itemName);

    public static List<SceneObject> GetUsingItems<T>(string? itemName = null) where T : class => Pool.GetUsingItems<T>(itemName);

    /// <summary>
    /// Pool finds the copy's Recycler and hands that to the manager; an item without one fails an
    /// assertion and is not taken back.
    /// </summary>
    public static void Abandon(SceneObject item) => Pool.Abandon(item);

    /// <summary>
    /// Does nothing while Pool.clearFlag is DontClear, because force keeps its default of false.
    /// </summary>
    public static void Clear() => Pool.Clear();
}
