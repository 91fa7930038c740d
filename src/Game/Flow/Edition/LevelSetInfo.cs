namespace Cellora.Flow;

/// <summary>A variant of the level catalogue, and the weight with which players get it.</summary>
sealed class LevelSetInfo
{
    public string name = "";
    public int portion;
}
