namespace Cellora;

/// <summary>Gives its image the picture that the key's text names. Without a key, the first picture's name is the key.</summary>
[Guarded(GuardFamily.Utility)]
sealed class LocalizationImage(string key = "") : LocalizedComponent
{
    public string spriteKey = key;

    Image Image => (Image)Owner;

    protected override void OnCreated()
    {
        if (string.IsNullOrEmpty(spriteKey))
            spriteKey = Image.Picture;
    }

    protected override void ReloadAll() => Image.Drawing = LocalizationHelper.GetSprite(spriteKey) ?? Image.Drawing;
}
