using System.Numerics;

namespace Cellora;

/// <summary>One hexagon of a block.</summary>
[Guarded]
sealed partial class BoxWidgetHandler : Component
{
    /// <summary>What the pointer can pick up; see <see cref="PuzzleCtrl.OnMouseDown"/>.</summary>
    public const string BlockTag = "_box";

    const float ShadowAlpha = 0.4f;
    const float CoveredAlpha = 100 / 255f;

    /// <summary>Before the blocks that lie on the board or in the tray, behind the one in the hand.</summary>
    const float DotDepth = -0.5f;

    /// <summary>The picture of each block colour.</summary>
    public static readonly string[] BlockName =
    [
        "block_pink", "block_sky", "block_yellow", "block_green", "block_orange", "block_purple", "block_brown",
        "block_mint", "block_water", "block_violet", "block_gold", "block_red", "block_grey", "block_black",
    ];

    public Sprite sprite = null!;
    public BoxCollider boxCollider = null!;

    /// <summary>What the cell throws on the table.</summary>
    public Sprite shadow = null!;

    /// <summary>The rim of a lifted block.</summary>
    public Sprite outline = null!;

    /// <summary>The lines of a landing place, or the ground of a hint.</summary>
    Sprite? marks;

    /// <summary>The small hexagon by which the cell is seen, whatever lies on it.</summary>
    Sprite? dot;

    Color cacheColor = Color.White;
    bool changeCacheColor;
    string picture = "";
    string colorName = "";
    int sides;

    public Color GetColor => sprite.Color;

    /// <summary>Shows a hint: a veil comes and goes over a small hexagon in the block's colour.</summary>
    public bool ActiveBlink
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            ShowPictures();
        }
    }

    public CellCover Cover
    {
        get;
        set
        {
            if (field == value)
                return;
            field = value;
            if (Owner.Tag == BlockTag)
            {
                SetColor(Color.White with { A = value == CellCover.None ? 1 : CoveredAlpha });
                boxCollider.Enabled = value == CellCover.None; // a tap means the block that one sees
            }
            ShowPictures();
        }
    }

    /// <summary>
    /// The neighbours that belong to the same block, one bit for each, in the order of <see cref="Coordinate.Neighbours"/>.
    /// </summary>
    public int Sides
    {
        get => sides;
        set
        {
            if (sides == value)
                return;
            sides = value;
            ShowPictures();
        }
    }

    /// <summary>Makes the cell ready for another block.</summary>
    public void SetData(int index, bool isShadow, bool isInitBlock, int sides = 0)
    {
        Assertion.Check(index >= 0, "BoxWidgetHandler index >= 0");
        Owner.Active = true;
        Tweens.Complete(Owner);
        Owner.WorldRotation = 0;
        (time, isClear, rotation) = (0, false, false);
        Cover = CellCover.None;
        colorName = BlockName[index];
        picture = isInitBlock ? TileArt.Blank : isShadow ? colorName + TileArt.Flat : colorName;
        if (isShadow)
            sprite.Alpha = ShadowAlpha;
        shadow.Y = -RestingShadow;
        this.sides = sides;
        Mark(isShadow);
        ShowPictures();
        DoDataExchange();
        (isInitPos, shouldEffect, isNormal) = (false, true, !(isShadow && isInitBlock));
        FindTarget();
    }

    public void DoDataExchange()
    {
        boxCollider.Enabled = Owner.Tag == BlockTag;
        velocity = DrawVelocity();
    }

    public void SetColor(Color color)
    {
        changeCacheColor = false;
        sprite.Color = color;
    }

    public void SetAlpha(float alpha)
    {
        if (!changeCacheColor)
            (changeCacheColor, cacheColor) = (true, GetColor);
        sprite.Color = cacheColor = cacheColor with { A = alpha };
    }

    void Mark(bool isShadow)
    {
        if (isShadow && marks is null)
            Owner.Add(marks = new Sprite());
        marks?.Visible = isShadow;
    }

    void ShowPictures()
    {
        sprite.Image = ActiveBlink ? SpriteCacheHelper.Get(TileArt.Veil) : Find(picture);
        ShowDot(ActiveBlink ? Cover != CellCover.OwnBlock : Cover == CellCover.OtherBlock);
        if (Owner.Tag == BlockTag)
            (shadow.Image, outline.Image) = (Find(TileArt.Shadow), Find(TileArt.Rim));
        if (marks is { Visible: true })
        {
            marks.Image = ActiveBlink ? Find(colorName + TileArt.Hint) : SpriteCacheHelper.Get(TileArt.Preview);
            marks.Alpha = ActiveBlink ? 1 : 0.75f;
            marks.Z = ActiveBlink ? 0.01f : -0.01f; // a hint lies under its veil, the lines of a landing place upon the colour
        }
    }

    void ShowDot(bool isShown)
    {
        if (isShown && dot is null)
            Owner.Add(dot = new Sprite { Z = DotDepth });
        var kind = Cover == CellCover.None ? TileArt.Dot : TileArt.RingedDot;
        dot?.Image = isShown ? SpriteCacheHelper.Get(colorName + kind) : null;
        sprite.Z = !isShown ? 0 : ActiveBlink ? DotDepth - 0.01f : 0.05f; // a veil lies on the dot, a tile under what covers it
    }

    SpriteImage? Find(string name) => SpriteCacheHelper.Get(TileArt.Joined(name, sides));
}
