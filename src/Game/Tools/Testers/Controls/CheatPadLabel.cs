namespace Cellora.Tools;

/// <summary>Says what a control is for.</summary>
sealed class CheatPadLabel : CheatPadElement
{
    const float Width = 208;

    public override bool Interactable
    {
        get => false;
        set { }
    }

    /// <summary>A line of a view: the title, and a control that takes the rest.</summary>
    public static Row Before(string title, Element control)
    {
        control.Grows = true;
        return new()
        {
            Height = Field.Tall,
            Spacing = 12,
            With =
            {
                new Label(title, Fonts.Strong)
                {
                    Width = Width, Align = Align.Left, Fit = Fit.Shrink, Color = Palette.Slate, With = { new CheatPadLabel() },
                },
                control,
            },
        };
    }
}
