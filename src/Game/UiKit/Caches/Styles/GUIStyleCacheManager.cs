/*
 * Joins the styles of the given lists by name; a repeated name makes the constructor throw.
 */
namespace Cellora;

sealed class GUIStyleCacheManager : NamedCache<GUIStyle>
{
    public GUIStyleCacheManager(GUIStyleCacheScriptable[] scriptables) : base("GUISTYLE", static style => style.Name) =>
        Add(scriptables.SelectMany(static scriptable => scriptable.guiStyles));
}
