namespace Cellora;

/// <summary>For folders that want their materials' names checked by the compiler.</summary>
class MaterialType(int value, string materialName) : EnumAlt<MaterialType>(value, materialName)
{
    public string MaterialName => name;
}
