namespace Cellora;

/// <summary>The former shape of a <see cref="MaterialCacheScriptable"/>, still read beside the string tables.</summary>
sealed class MaterialCacheInfo
{
    public Material[] materials = [];
}
