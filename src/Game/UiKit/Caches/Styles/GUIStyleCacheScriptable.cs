/*
 * Styles read from JSON, empty when the list is left out.
 */
namespace Cellora;

sealed class GUIStyleCacheScriptable
{
    public GUIStyle[] guiStyles = [];
}
