/*
 * Joins the materials of the given lists into one cache; without arguments it starts empty.
 */
namespace Cellora;

sealed class MaterialCacheManager : NamedCache<Material>
{
    public MaterialCacheManager(params IEnumerable<MaterialCacheScriptable> scriptables)
        : base("MATERIAL", static material => material.Name) =>
        Add(scriptables.SelectMany(static scriptable => scriptable.materials));
}
