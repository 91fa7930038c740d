using System.Numerics;

namespace Cellora;

/// <summary>
/// Fills the element that it sits on with bubbles that rise and sway without end. They rest while nobody looks: without the focus,
/// and under a popup. Whoever prefers less motion doesn't see them.
/// </summary>
sealed class CanvasBubbles : Component
{
    /// <summary>The parts of the height over which a bubble comes and goes.</summary>
    const float FadeIn = 0.15f;
    const float FadeOut = 0.2f;

    /// <summary>Seconds between two places of a bubble: what is slow and faint needs no picture in every frame.</summary>
    const float Beat = 1 / 15f;

    /// <summary>Radians of the sway for each unit that a bubble rises.</summary>
    const float SwayRate = 0.012f;

    /// <summary>Another one shows at once.</summary>
    public string bubbleSprite = "";
    public int count = 10;
    public float minSize = 26;
    public float maxSize = 62;
    public float minSpeed = 26;
    public float maxSpeed = 64;
    public float maxAlpha = 0.85f;
    public float drift = 14;

    readonly List<Bubble> bubbles = [];
    float passed;

    Vector2 Area => ((Element)Owner).Size;

    protected override void OnEnabled()
    {
        while (bubbleSprite.Length > 0 && bubbles.Count < count)
        {
            bubbles.Add(new(bubbleSprite) { Name = "bubble" });
            Owner.Add(bubbles[^1]);
        }
        bubbles.ForEach(bubble => Respawn(bubble, isSpread: true));
    }

    protected override void OnFrame()
    {
        if (bubbles.Count == 0 || !App.IsFocused || PopupManager.Covers(Owner))
            return;
        passed += Math.Min(Clock.UnscaledDelta, Clock.LongestFrame); // after a stall they would come in one row
        if (passed < Beat)
            return;
        foreach (var bubble in bubbles)
            Rise(bubble, passed);
        passed = 0;
    }

    void Rise(Bubble bubble, float seconds)
    {
        bubble.Picture = bubbleSprite;
        bubble.Y += seconds * bubble.Speed;
        bubble.X += seconds * bubble.SwayAmp * MathF.Sin(bubble.Phase + bubble.Y * SwayRate);
        Fade(bubble);
        if (bubble.Y > Area.Y / 2 + bubble.Height)
            Respawn(bubble, isSpread: false);
    }

    void Respawn(Bubble bubble, bool isSpread)
    {
        var size = Chance.Vary(minSize, maxSize);
        bubble.Size = new(size);
        bubble.X = Chance.Vary(-0.47f, 0.47f) * Area.X;
        bubble.Y = isSpread ? Chance.Vary(-0.5f, 0.5f) * Area.Y : -Area.Y / 2 - size;
        bubble.Speed = Chance.Vary(minSpeed, maxSpeed);
        bubble.Phase = Chance.Vary(0, MathF.Tau);
        bubble.SwayAmp = Chance.Vary(0.4f, 1) * drift;
        Fade(bubble);
    }

    void Fade(Bubble bubble)
    {
        var part = Area.Y > 0 ? bubble.Y / Area.Y + 0.5f : 0;
        bubble.Alpha = Device.PrefersLessMotion ? 0 : maxAlpha * Math.Clamp(Math.Min(part / FadeIn, (1 - part) / FadeOut), 0, 1);
    }

    sealed class Bubble(string picture) : Image(picture)
    {
        public float Speed { get; set; }
        public float Phase { get; set; }
        public float SwayAmp { get; set; }
    }
}
