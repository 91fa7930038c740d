namespace Cellora;

sealed class ThemeItemSprite : ThemeItem
{
    /// <summary>A folder of pictures.</summary>
    public string Collection { get; init; } = "";

    /// <summary>Empty for the one that has the same name in the folder.</summary>
    public string SpriteName { get; init; } = "";
}
