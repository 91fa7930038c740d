namespace Cellora;

/// <summary>Marks a picture that has words in it. It is drawn like any other.</summary>
sealed class LocaleSprite(string picture = "") : Sprite(picture);
