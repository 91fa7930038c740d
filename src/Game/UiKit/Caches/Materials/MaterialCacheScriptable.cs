/*
 * Materials read from JSON, empty when the list is left out.
 */
namespace Cellora;

sealed class MaterialCacheScriptable
{
    public Material[] materials = [];
}
