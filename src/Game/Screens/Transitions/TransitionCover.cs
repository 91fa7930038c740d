namespace Cellora;

/// <summary>
/// Covers the window by closing a hole, and uncovers it again. Without a hole, and for players who prefer less motion, it fades.
/// It is built at its first use and switched off after each half.
/// </summary>
sealed class TransitionCover(string name, int order, Hole hole)
{
    Canvas? canvas;
    Cover cover = null!;

    public Color Color { get; set; } = Color.Black;

    public bool IsUnscaled { get; init; }

    /// <summary>
    /// Needed where nobody holds a lock. Below such a cover a serious button counts as hidden until it has opened, and then waits.
    /// </summary>
    public bool CatchesPointer { get; init; }

    public Task Close(float seconds) => Move(1, 0, seconds, Ease.OutQuad);

    public Task Open(float seconds) => Move(0, 1, seconds, Ease.InQuad);

    async Task Move(float from, float to, float seconds, Ease ease)
    {
        if (!IsAlive(canvas))
        {
            cover = new Cover { CatchesPointer = CatchesPointer };
            canvas = Scenes.Keep(new Canvas(name) { Order = order, With = { cover } });
        }
        Tweens.Kill(this);
        canvas.Active = true;

        var fades = hole == Hole.None || Device.PrefersLessMotion;
        (cover.Hole, cover.Color) = (fades ? Hole.None : hole, Color);
        Action<float> show = fades ? Fade : to > from ? WidenWhileSeen : Widen;
        show(from);
        var tween = Tween.Number(from, to, LessMotion.Shorten(seconds), show, fades ? Ease.Linear : ease).Key(this);
        await (IsUnscaled ? tween.Unscaled() : tween);
        canvas.Active = false;
    }

    void Fade(float openness) => cover.Alpha = 1 - openness;

    /// <summary>Beyond the window it would grow on unseen, and keep the player waiting.</summary>
    void WidenWhileSeen(float openness)
    {
        Widen(openness);
        if (cover.ShowsCorners)
            Tweens.Kill(this);
    }

    /// <summary>Measured in every frame: the window may change its size on the way.</summary>
    void Widen(float openness) => cover.HoleSize = openness * (hole == Hole.Disc ? cover.Size.Length() : cover.OpenSize);
}
