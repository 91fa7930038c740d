/*
 * Joins a slider to a label that shows its value, and keeps the value in the preferences through
 * Read and Write. A move of the slider reaches OnChangeSlider, which rounds, redraws the label and
 * then tells Changed.
 */
using static System.FormattableString;

namespace Cellora.Tools;

/// <summary>A factor, in whole numbers or in tenths, with its value written beside it.</summary>
sealed class CheatPadSliderField(float min, float max, float start, bool isInteger = false) : CheatPadElement
{
    readonly Slider slider = new Track { Min = min, Max = max, Value = start, Height = 56, Grows = true };
    readonly Label sliderText = new("", Fonts.Name) { Width = 72, Align = Align.Right, Color = Palette.Slate };

    public Action<float>? Changed { get; init; }

    public float Value
    {
        get => slider.Value;
        set => slider.Value = value;
    }

    public override bool Interactable
    {
        get => slider.Interactable;
        set => slider.Interactable = value;
    }

    public Element Layout(string title) =>
        CheatPadLabel.Before(title, new Row { Spacing = 24, Padding = new(16, 0, 0, 0), With = { this, slider, sliderText } });

    /// <summary>
    /// Rounds to tenths: 1.26 becomes 12.6, then 13, then 1.3. Listeners get the rounded value, not
    /// the raw one.
    /// </summary>
    public void OnChangeSlider(float value)
    {
        Value = MathF.Round(value * 10) / 10;
        RedrawText(Value);
        Changed?.Invoke(Value);
    }

    /// <summary>
    /// The cast cuts the fraction off and does not round. Invariant keeps the decimal point in
    /// every culture.
    /// </summary>
    public void RedrawText(float value) => sliderText.Text = isInteger ? Invariant($"x{(int)value}") : Invariant($"x{value:0.0}");

    protected override void OnCreated()
    {
        // Loads the saved value before the handler is attached, so loading does not reach Changed;
        // the label is therefore drawn by hand at the end.
        base.OnCreated();
        slider.WholeNumbers = isInteger;
        slider.Changed += OnChangeSlider;
        RedrawText(Value);
    }

    protected override void Read(string key) => Value = Preferences.GetFloat(key);

    protected override void Write(string key) => Preferences.Set(key, Value);

    sealed class Track : Slider
    {
        const float Thickness = 12;
        const float Knob = 40;

        readonly HexShape knob = new();

        protected override void Draw(Painter painter)
        {
            var color = Interactable ? Palette.Lagoon : Palette.Clay;
            var line = Rect.Around(Rect.Center, new(Width, Thickness));
            new Surface(Palette.Sand, Thickness / 2).Draw(painter, line);
            // The knob's centre runs along the whole line: with a Width of 200 and a Part of 0.5
            // it lies 100 from the left end. At either end half the knob, 20, reaches past the
            // line.
            var place = Rect.Around(new(line.Left + Width * Part, line.Center.Y), new(Knob, Knob / HexOutline.Regular));
            knob.Draw(painter, place, color);
        }
    }
}
