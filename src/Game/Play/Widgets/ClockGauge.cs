/*
 * Draws the time that is left as ten segments beside a clock. A new Step, or Restart, goes through
 * Show, which first stops the running tweens, then lights the unused segments and animates the
 * current one. The gauge keeps no time itself: its user sets Step.
 */
namespace Cellora.Play;

/// <summary>The time attack's clock: segments that go out from the right. The one that is being used up blinks.</summary>
sealed class ClockGauge : Element
{
    public const int Segments = 10;

    /// <summary>From this segment on they are red, and the clock hops.</summary>
    const int Hurry = 7;

    const float Pitch = 42;
    const float HopHeight = 12;

    readonly Plate[] segments = new Plate[Segments];
    readonly Icon clock = new("icon_clock", 44, Palette.Cream) { X = -216 };

    Tween? blink;
    Tween? hop;
    /// <summary>
    /// Matches no real step, so that setting Step to 0 for the first time draws the gauge.
    /// </summary>
    int step = -1;

    public ClockGauge() : base("gauge")
    {
        Size = new(508, 64);
        Add(new Plate(Surface.Strip.Face, Surface.Strip.Radius) { Anchor = Anchor.Fill });
        Add(clock);
        for (var i = 0; i < Segments; i++)
        {
            segments[i] = new(i < Hurry ? Palette.Amber : Palette.CoralLight, 8) { Name = "segment", Anchor = Anchor.Fill };
            Add(new Plate(Palette.Mist.Fade(0.16f), 8) { Size = new(36, 24), X = 216 - i * Pitch, With = { segments[i] } });
        }
    }

    /// <summary>How many segments are used up.</summary>
    public int Step
    {
        get => step;
        set
        {
            if (value != step)
                Show(value);
        }
    }

    /// <summary>
    /// Goes past the comparison in Step, so the blinking starts afresh even when the step is 0
    /// already.
    /// </summary>
    public void Restart() => Show(0);

    public void StopMotion()
    {
        blink?.Kill();
        hop?.Kill();
        clock.Y = 0;
    }

    void Show(int used)
    {
        step = used;
        StopMotion();
        foreach (var (index, segment) in segments.Index())
            (segment.Active, segment.Opacity) = (index >= used, 1);
        // All are out, and segments[used] would lie beyond the array.
        if (used >= Segments)
            return;
        if (Device.PrefersLessMotion)
        {
            segments[used].Opacity = 0.6f;
            return;
        }
        blink = segments[used].OpacityTo(0, 0.5f).Loop(yoyo: true);
        if (used >= Hurry)
            hop = new Sequence(clock).Append(Tween.Number(0, 1, 1, Hop, Ease.OutBounce)).Loop(10);
    }

    /// <summary>
    /// Up and down in a straight line: part 0 gives 0, 0.25 gives 6, 0.5 gives 12 and 1 gives 0
    /// again.
    /// </summary>
    void Hop(float part) => clock.Y = HopHeight * (1 - MathF.Abs(1 - 2 * part));
}
