/*
 * Gives the sprite it sits on the picture found for its key, and keeps the present one when none
 * is found.
 */
namespace Cellora;

/// <summary>Like <see cref="LocalizationImage"/>, for a sprite in the world.</summary>
[Guarded(GuardFamily.Utility)]
sealed class LocalizationSpriteRenderer(string key = "") : LocalizedComponent
{
    public string spriteKey = key;

    Sprite Sprite => (Sprite)Owner;

    protected override void OnCreated()
    {
        // Taken before any reload replaces the picture whose name serves as key.
        if (string.IsNullOrEmpty(spriteKey))
            spriteKey = Sprite.Image?.Name ?? "";
    }

    protected override void ReloadAll() => Sprite.Image = LocalizationHelper.GetSprite(spriteKey) ?? Sprite.Image;
}
