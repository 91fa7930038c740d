using System.Numerics;

namespace Cellora.Quests;

/// <summary>What a season puts on one object.</summary>
sealed class ResourceInfo
{
    /// <summary>Offsets are given in steps of this length.</summary>
    const float OffsetUnit = 55;

    public EResourceType TypeEnum;

    /// <summary>The object.</summary>
    public SceneObject? Self;
    public bool ActiveSelf = true;
    public Vector2 Scale = Vector2.One;

    /// <summary>The drawing for an <see cref="Image"/>.</summary>
    public string? ImageSprite;

    /// <summary>The drawing for a <see cref="Sprite"/> in the world.</summary>
    public string? ImageTexture;

    /// <summary>The first one moves an image.</summary>
    public List<Vector3> OffsetList = [];
    public string? Content;

    /// <summary>0 keeps the label's own.</summary>
    public float FontSize;

    /// <summary>The three kinds of the older toolkit change no more than an object's do.</summary>
    public enum EResourceType { OBJECT, KIT_SPRITE, KIT_SLICED_SPRITE, IMAGE, MATERIAL, KIT_TEXT, TEXT, RICH_TEXT }

    public void SetResourceByData()
    {
        if (Self is null || !IsAlive(Self))
            return;
        Self.Active = ActiveSelf;
        if (TypeEnum != EResourceType.MATERIAL)
            Self.ScaleXY = Scale;
        switch (TypeEnum, Self)
        {
            case (EResourceType.MATERIAL, Sprite sprite):
                sprite.Picture = ImageTexture ?? "";
                break;
            case (EResourceType.MATERIAL, _):
                Log.Warning($"[PrefabHolder] {Self} is no sprite and can't take the texture '{ImageTexture}'.");
                break;
            case (EResourceType.IMAGE, Image image):
                image.Picture = ImageSprite ?? image.Picture;
                image.Position += OffsetList.FirstOrDefault() * OffsetUnit;
                break;
            case (EResourceType.TEXT or EResourceType.RICH_TEXT, Label label):
                Write(label);
                break;
        }
    }

    void Write(Label label)
    {
        label.Text = Content ?? "";
        if (FontSize > 0)
            label.Font = label.Font with { Size = TypeEnum == EResourceType.TEXT ? MathF.Floor(FontSize) : FontSize };
    }
}
